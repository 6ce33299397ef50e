import type { Offer } from "./reckoning/Offer";
import type { Writer } from "./Writer";

/**
 * What an offer took off. Only a line adds its price before and after: where these stand,
 * the app shows them in place of the difference.
 */
export function promotionRecord(offer: Offer, cents: number, write: Writer) {
	return {
		title: write.text(offer.title),
		description: offer.description ? write.text(offer.description) : "",
		colorCode: "#1f6b58",
		diff: write.money(cents),
		discountCode: offer.code,
		effectType: "DISCOUNT_SALE",
	};
}
