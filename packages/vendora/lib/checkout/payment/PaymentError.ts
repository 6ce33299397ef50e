/** Why a payment failed. The message is for the customer. */
export class PaymentError extends Error {
	constructor(
		message: string,
		/** Marks an error that callers handle in another way than other errors. */
		readonly code?: string,
		readonly status?: number,
	) {
		super(message);
	}
}
