/*
 * Turns a price into a number; a missing one counts as 0.
 */
import type { Money } from "../products/readPrice";

export function amountOf(money: Money | null | undefined): number {
	return Number(money?.value ?? 0);
}
