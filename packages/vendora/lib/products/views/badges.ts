import {
	isSalesPeriod,
	isSalesPricePeriod,
} from "../../core/country/countryRecord";

type Badge = "new-arrival" | "sale" | "special-price" | "lookbook";

/** A product of a list or of the live database. */
interface Badged {
	isOnSale(): boolean;
	isSpecialPrice(): boolean;
	isLookbook(): boolean;
	isNewArrival(): boolean;
}

/** By the class of their element. They lie on the picture, one at most. */
export const BADGES: Badge[] = [
	"new-arrival",
	"sale",
	"special-price",
	"lookbook",
];

/** Why a product stands out. In the sales nothing else counts. */
export function findBadge(product: Badged): Badge | undefined {
	const isOnSale = product.isOnSale();
	if (isOnSale && isSalesPeriod()) return "sale";
	if (product.isSpecialPrice() && !(isOnSale && isSalesPricePeriod()))
		return "special-price";
	if (product.isLookbook()) return "lookbook";
	return product.isNewArrival() ? "new-arrival" : undefined;
}
