import { isSalesPeriod } from "../../../core/country/countryRecord";
import { l } from "../../../core/country/localizations";
import type CartEntry from "../../CartEntry";

interface Badge {
	name: "lookbook" | "new-arrival" | "special-price" | "sale-price";
	text: string;
}

interface PriceDescription {
	/** The badge that explains the price, or marks the product as new. */
	badge?: Badge;
	isSale: boolean;
	isSpecial: boolean;
	/** Whether the line shows its own price. The prices of its promotions can take its place. */
	isShown: boolean;
	/** Whether only the full price shows, because the discounts are listed below it. */
	isFullOnly: boolean;
}

/** Decides how the price of a line shows, in the cart or (read-only) in an order. */
export function describePrice(
	line: CartEntry,
	isReadOnly: boolean,
): PriceDescription {
	const type = line.getProductSellingType();
	const badge = findBadge(line);
	const isFullOnly = isReadOnly && type === "V" && badge !== undefined;
	const isDetailed =
		isReadOnly && (hasSpentPoints(line) || line.hasAppliedCoupon());
	const isReplaced = type === "V" && (line.hasPromotions() || isDetailed);
	return {
		badge,
		isSale: type === "S" || type === "SPS",
		isSpecial: type === "SPV",
		isShown: !isReplaced || isFullOnly,
		isFullOnly,
	};
}

export function hasSpentPoints(line: CartEntry): boolean {
	return Boolean(line.get("fidelitySpentPoints"));
}

function findBadge(line: CartEntry): Badge | undefined {
	const { isLookBook, isNewArrival } = line.get("product") ?? {};
	switch (line.getProductSellingType()) {
		case "V":
			if (isLookBook)
				return { name: "lookbook", text: l("CART_ITEM->LOOKBOOK_LABEL") };
			return isNewArrival
				? { name: "new-arrival", text: l("CART_ITEM->NEW_ARRIVAL_LABEL") }
				: undefined;
		case "SPV":
			return {
				name: "special-price",
				text: l("CART_ITEM->SPECIAL_PRICE_LABEL"),
			};
		case "S":
		case "SPS":
			return isSalesPeriod() ? createSaleBadge(line) : undefined;
		default:
			return undefined;
	}
}

function createSaleBadge(line: CartEntry): Badge {
	const percentage = line.get("salePercentageValue");
	const discount = percentage ? `-${percentage}%` : "";
	return {
		name: "sale-price",
		text: l("CART_ITEM->SALE_PRICE_LABEL", { discount }),
	};
}
