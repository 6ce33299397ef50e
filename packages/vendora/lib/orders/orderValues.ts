/** The states of an order and of its rows, as the shop sends them. */
export const OrderStatus = Object.freeze({
	Cancelled: "CANCELLED",
	Processing: "PROCESSING",
	Delivered: "DELIVERED",
	Shipped: "SHIPPED",
	AvailableOnStore: "AVAILABLE_ON_STORE",
	PartiallyCompleted: "PARTIALLY_COMPLETED",
});

/** Where a row is: on its way to the customer, on its way back to the shop, or not sent yet. */
export const OrderEntryType = Object.freeze({
	Shipping: "SHIPPING",
	Return: "RETURN",
	Waiting: "WAITING",
});

/** Stands for yes in the shop's answers. */
export const YES = "Y";
