import { utils } from "vendora";

/** Abroad there is no scan tab: customers request products from the products' own pages. */
export function hasScanTab(): boolean {
	return utils.getRegionCode() === "it";
}
