/** What the back end says of an order, and of each of its rows. */
export const OrderStatus = Object.freeze({
	Cancelled: "CANCELLED",
	Processing: "PROCESSING",
	Delivered: "DELIVERED",
	Shipped: "SHIPPED",
	AvailableOnStore: "AVAILABLE_ON_STORE",
	PartiallyCompleted: "PARTIALLY_COMPLETED",
});

/** Where a row's piece is going. */
export const OrderEntryType = Object.freeze({
	Shipping: "SHIPPING",
	Return: "RETURN",
	Waiting: "WAITING",
});

/** How the back end says yes. */
export const YES = "Y";
