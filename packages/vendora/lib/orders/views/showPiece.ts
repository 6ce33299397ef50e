/*
 * Fills a row of an order with the product's texts, its price, the points it earned and the
 * details of a discount. Texts are written even into parts that are hidden, so showing and writing
 * don't depend on each other. The rule for gift cards is exported for use outside the row.
 */
import { getGiftcardCode } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import { formatPoints } from "../../core/helpers/currency";
import { getUniqueSizeAbbreviationForCurrentLanguage } from "../../core/helpers/size";
import type ViewParts from "../../core/views/ViewParts";
import { hasLoyaltyCard } from "../hasLoyaltyCard";
import type OrderEntry from "../OrderEntry";

/** Fills the parts of a row about the product and its price. */
export function showPiece(parts: ViewParts, row: OrderEntry): void {
	const { summary, color } = row.product.attributes;
	const isGiftCard = isGiftCardRow(row);
	parts.write("summary", summary ?? "");
	parts.write("color-value", color ?? "");
	// A gift card shows neither colour nor size, even when its record has them.
	parts.show("color", !isGiftCard && Boolean(color));
	const size = sizeOf(row);
	parts.write("size-value", size);
	parts.show("size", !isGiftCard && size !== "");
	parts.write("price", row.totalPrice.getFormattedSellingPrice());

	const points = Number(row.get("fidelityPoints")) || 0;
	parts.show("points", hasLoyaltyCard() && points > 0);
	parts.write("points-value", `+${formatPoints(points)}`);
	showDetails(parts, row);
}

export function isGiftCardRow({ product }: OrderEntry): boolean {
	// Without the first check, a product without a code would match a gift card code that is
	// undefined too.
	const code = product.get("code");
	return code !== undefined && code === getGiftcardCode();
}

/** Shows the discount for loyalty points, or the price alone when there was none. */
function showDetails(parts: ViewParts, row: OrderEntry): void {
	const { fidelityDiscount, fidelitySpentPoints } = row.attributes;
	const { totalPrice } = row;
	// The discount counts with either sign. The points must be a number, but 0 is enough: a
	// discount of 5 with 0 points is reduced, and writeSpent then shows a text in place of the
	// number.
	const isReduced =
		Math.abs(Number(fidelityDiscount?.value) || 0) > 0 &&
		typeof fidelitySpentPoints === "number";
	for (const name of ["spent-points", "coupon"]) parts.show(name, isReduced);
	// The final price and the two discount lines exclude each other.
	parts.show("final-price", !isReduced);
	const price = totalPrice.getFormattedSellingPrice();
	parts.write("final-price-value", price);
	parts.write("selling-price", price);
	parts.write("original-price", totalPrice.getFormattedOriginalPrice());
	if (isReduced)
		parts.write("spent-points-value", writeSpent(fidelitySpentPoints));
}

/** The shop counts the points a little later than the discount. Until then they are 0. */
function writeSpent(points: number): string {
	if (points === 0) return l("CART_ITEM->TITLE_FIDELITY_POINTS_ND");
	return l("CART_ITEM->TITLE_FIDELITY_POINTS_LABEL_WITH_POINTS", {
		fidelitySpentPoints: formatPoints(-Math.abs(points)),
	});
}

function sizeOf({ product }: OrderEntry): string {
	const { size, sizes } = product.attributes;
	// An empty size falls through to the first of the product's sizes, and then to an empty text.
	const label = size?.value || sizes?.[0]?.value || "";
	return getUniqueSizeAbbreviationForCurrentLanguage(label);
}
