/** Why a payment came to nothing, in the customer's words. */
export class PaymentError extends Error {
	constructor(
		message: string,
		/** For those who treat one in a way of its own. */
		readonly code?: string,
		readonly status?: number,
	) {
		super(message);
	}
}
