/** What happens when a customer pays with these cards. Every other card pays at once. */
const FATES = {
	"5555555555554444": "asks its bank",
	"4000000000000002": "refused",
	"4000000000000119": "forbidden",
} as const;

export type Fate = (typeof FATES)[keyof typeof FATES] | "pays";

export function fateOf(cardNumber: unknown): Fate {
	const number = String(cardNumber);
	return number in FATES ? FATES[number as keyof typeof FATES] : "pays";
}
