import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { readText } from "../core/records/readText";

export interface Filter {
	facet: string;
	value: string;
}

/** The page that a tap opens, as editors write it. */
export interface Action {
	/** An app path or a web address. */
	actionUrl?: string;
	/** The filters for the products there. */
	facets?: Filter[];
}

/** The names of the views for pictures, by the field with the address. */
const PICTURES = new Map([
	["iconUrl", "icon"],
	["imageUrl", "image"],
	["imageCurvyUrl", "imageCurvy"],
	["imageNormalUrl", "imageNormal"],
]);

/**
 * One component of a content page. Its type says which fields it has and which view shows
 * it. Editors fill the fields, so any of them can be missing or wrong.
 */
export default class Banner extends CoreModel {
	static readonly TYPE_BANNER = "banner";
	static readonly TYPE_BANNER_WELCOME = "banner-welcome";
	static readonly TYPE_BANNER_CURVY = "banner-curvy";
	static readonly TYPE_BANNER_FIDELITY = "banner-fidelity";
	static readonly TYPE_BANNER_GIFTCARD = "banner-giftcard";
	static readonly TYPE_BANNER_CATEGORIES = "banner-categories";
	static readonly TYPE_BANNER_TEXT = "banner-text";
	static readonly TYPE_BANNER_PRODUCT_HORIZONTAL_LIST =
		"banner-product-horizontal-list";
	static readonly TYPE_BANNER_PRODUCT_VERTICAL_LIST =
		"banner-product-vertical-list";
	static readonly TYPE_BANNER_STORE = "banner-store";
	static readonly TYPE_BANNER_NEWSLETTER = "banner-newsletter";
	static readonly TYPE_BANNER_ITEM = "navigation-item";
	static readonly TYPE_BANNER_ACCORDION = "banner-accordion";
	static readonly TYPE_BANNER_LOOKBOOK = "lookbook";
	static readonly TYPE_BANNER_VIDEO = "video";
	static readonly TYPE_BANNER_PROMO = "banner-promo";
	static readonly TYPE_BANNER_PROMO_INDEX = "banner-promo-index";
	static readonly TYPE_BANNER_PROMO_DESCRIPTION = "banner-promo-description";

	/** Whether it had pictures when it was made. */
	hasImages = this.hasImagesCheck();

	/** The field "id" is that of a promotion, and several components can have the same one. */
	override get idAttribute(): string {
		return "componentId";
	}

	/** The text or number in a field. Any other value gives an empty text. */
	getText(name: string): string {
		return readText(this.get(name));
	}

	/** The records in a field. Any other value gives an empty list. */
	getList<Item extends Attributes>(name: string): Item[] {
		return readRecords(this.get(name));
	}

	imageAttributeKeyToName(attribute: string): string {
		return PICTURES.get(attribute) ?? "";
	}

	hasImagesCheck(): boolean {
		const hasPicture = (name: string) => (this.get(name) ?? null) !== null;
		if (Array.from(PICTURES.keys()).some(hasPicture)) return true;
		const type = this.get("type");
		const hasProducts =
			type === Banner.TYPE_BANNER_PRODUCT_HORIZONTAL_LIST ||
			type === Banner.TYPE_BANNER_PRODUCT_VERTICAL_LIST;
		return (
			hasProducts &&
			this.getList("products").some(({ images }) => images?.length > 0)
		);
	}

	/**
	 * The address with its filters. A part of the banner can have its own address and filters.
	 * Those of the banner are used where the part has none.
	 */
	resolveActionUrl(action: Action = {}): string | null {
		const actionUrl = readText(action.actionUrl ?? this.get("actionUrl"));
		if (!actionUrl) return null;
		const filters = readRecords<Filter>(action.facets ?? this.get("facets"))
			.flatMap(({ facet, value }) => [facet, value])
			.map((part) => encodeURIComponent(readText(part)))
			.join(":");
		return `${actionUrl}${actionUrl.includes("?") ? "&" : "?"}filters=${filters}`;
	}
}
