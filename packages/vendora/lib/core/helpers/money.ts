/** An amount as the shop sends it. */
export interface Money {
	value?: number | string | null;
	currencyIso?: string;
}

/** The amount as a number; a missing one is 0. */
export function amountOf(money: Money | null | undefined): number {
	return Number(money?.value ?? 0);
}
