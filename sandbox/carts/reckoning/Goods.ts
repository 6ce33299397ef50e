/** The goods of one line in a cart, with today's price. Amounts are in cents. */
export interface Goods {
	quantity: number;
	/** The price of one piece on the product's page. */
	price: number;
	isInSales: boolean;
	/** Gift cards get no discount, and cost neither tax nor delivery. */
	isGiftCard: boolean;
	/** The code of the category. */
	category: string;
}
