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

/** Each is the handle of its element without "js-". At most one of them lies on the picture. */
export const BADGES: Badge[] = [
	"new-arrival",
	"sale",
	"special-price",
	"lookbook",
];

/** Chooses the badge of a product. During the sales, a reduced product always has that of the sales. */
export function findBadge(product: Badged): Badge | undefined {
	const isOnSale = product.isOnSale();
	if (isOnSale && isSalesPeriod()) return "sale";
	if (product.isSpecialPrice() && !(isOnSale && isSalesPricePeriod()))
		return "special-price";
	if (product.isLookbook()) return "lookbook";
	return product.isNewArrival() ? "new-arrival" : undefined;
}
