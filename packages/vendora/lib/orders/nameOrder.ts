import { l } from "../core/country/localizations";

/** Writes "Order no. 10482317". In some languages the text ends with a space. */
export function nameOrder(code: string | undefined): string {
	return `${l("ORDERS->ORDER_NUBER").trim()} ${code ?? ""}`;
}
