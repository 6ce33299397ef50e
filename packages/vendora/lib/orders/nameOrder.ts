import { l } from "../core/country/localizations";

/** As "Order no. 10482317". Some languages have the blank in their text. */
export function nameOrder(code: string | undefined): string {
	return `${l("ORDERS->ORDER_NUBER").trim()} ${code ?? ""}`;
}
