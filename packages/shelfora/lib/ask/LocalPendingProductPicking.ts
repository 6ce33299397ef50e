/*
 * One record of the waiting list, which reads and writes itself through the same device store as
 * the list, so the list's `fetch` finds what a record has saved. The remaining methods derive an
 * image, a label and a report entry from the stored fields, without loading the product.
 */
import { create } from "classbin";
import { Model } from "modelbase";
import { utils } from "vendora";
import { l } from "../core/texts";
import type { PendingAttributes } from "./describeProduct";

type Image = ReturnType<typeof utils.getProductPlaceholderImage>;

export const store = new utils.RecordStore("storepicking:ppp");

/** A size that waits to be requested, as the device stores it. */
export default class LocalPendingProductPicking extends Model<PendingAttributes> {
	/**
	 * A getter, because a class field would be set only after the base constructor has taken the
	 * attributes, which would leave the id unset.
	 */
	override get idAttribute(): string {
		return "sku";
	}

	override sync(...request: Parameters<typeof store.sync>): JQueryXHR {
		return store.sync(...request);
	}

	getCategoryCode(): string | null {
		return this.get("category") || null;
	}

	getProductImage(): Image {
		const { image: url, sku } = this.attributes;
		return url
			? create("Image", { url })
			: utils.getProductPlaceholderImage(sku);
	}

	/** Such as "Dress, Blue, size 42". */
	override toString(): string {
		const { summary, color, sizeVariant } = this.attributes;
		const label = l("LOCAL-PENDIG-LIST-ITEM->SIZE").toLowerCase();
		const size = sizeVariant && `${label} ${sizeVariant}`;
		// Empty parts drop out: without a colour it is "Dress, size 42".
		return [summary, color, size].filter(Boolean).join(", ");
	}

	toAnalytics() {
		const { sku, name, discountPercentage, price, currencyIso } =
			this.attributes;
		return {
			code: sku,
			name,
			category: utils.getAnalyticsCategory(this.getCategoryCode()),
			discountPercentage,
			price,
			currencyIso,
			index: utils.placeInList(this),
		};
	}
}
