/** A line of a cart, with what its goods cost in the shop today. Amounts are in cents. */
export interface Goods {
	quantity: number;
	/** One piece, as the product's page shows it. */
	price: number;
	isInSales: boolean;
	/** Money for later: nothing is taken off it, and it's neither taxed nor sent. */
	isGiftCard: boolean;
	/** The category's code. */
	category: string;
}
