/** What happens when a customer pays with these cards. Every other card pays at once. */
const RESULTS = {
	"5555555555554444": "asks its bank",
	"4000000000000002": "refused",
	"4000000000000119": "forbidden",
} as const;

export type PaymentResult = (typeof RESULTS)[keyof typeof RESULTS] | "pays";

export function resultOf(cardNumber: unknown): PaymentResult {
	const number = String(cardNumber);
	return number in RESULTS ? RESULTS[number as keyof typeof RESULTS] : "pays";
}
