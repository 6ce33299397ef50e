import type { Offer } from "./reckoning/Offer";
import type { Writer } from "./Writer";

/**
 * The discount that an offer gave. The records of a line also get the price before and after:
 * where the app finds these two, it shows them in place of the difference.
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
