/** Why a payment failed. The message is for the customer. */
export class PaymentError extends Error {
	constructor(
		message: string,
		/** By which callers recognise one that they handle differently. */
		readonly code?: string,
		readonly status?: number,
	) {
		super(message);
	}
}
