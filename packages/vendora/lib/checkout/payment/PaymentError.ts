/** Why a payment failed. The message is for the customer. */
export class PaymentError extends Error {
	constructor(
		message: string,
		/** Marks an error that the callers handle in another way than the rest. */
		readonly code?: string,
		readonly status?: number,
	) {
		super(message);
	}
}
