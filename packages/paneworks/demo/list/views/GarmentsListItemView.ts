/*
 * Draws one garment as a row of the list and tells the row's height before there is a row. The
 * first render builds the markup and the picture; each render then writes the garment's texts into
 * it. The heart has a method of its own, so a change in the wishlist updates it without a full
 * render.
 */
import type { Collection } from "modelbase";
import {
	ImageView,
	ListItemView,
	type ListItemViewOptions,
	setContent,
} from "paneworks";
import type Garment from "../Garment";
import garments_list_item from "./garments_list_item";

export interface GarmentsListItemViewOptions
	extends ListItemViewOptions<Garment> {
	wishlist: Collection<Garment>;
}

const HEIGHT = 144;
const HEIGHT_WITH_OFFER = 164;
const PICTURE = { width: 80, height: 120 };

/** The row of a garment. Its heart is full when the garment is on the wishlist. */
export default class GarmentsListItemView extends ListItemView<
	Garment,
	GarmentsListItemViewOptions
> {
	/** The height of the garment's row, in pixels. */
	static getSize(garment: Garment): number {
		// A garment with an offer such as "You save € 20,00" gets 164 pixels for the extra line. A
		// missing or empty offer gives 144.
		return garment.get("offer") ? HEIGHT_WITH_OFFER : HEIGHT;
	}

	override onShowModel(): void {
		this.follow(this.options.wishlist, "update", this.renderHeart);
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		const { attributes } = this.model ?? {};
		this.getSubView<ImageView>("picture")?.setSource(attributes?.picture);
		this.$(".js-name").text(attributes?.name ?? "");
		this.$(".js-heart").attr("aria-label", `Wishlist: ${attributes?.name}`);
		this.$(".js-colour").text(attributes?.colour ?? "");
		this.$(".js-price").text(attributes?.price ?? "");
		this.$(".js-offer").text(attributes?.offer ?? "");
		this.renderHeart();
	}

	renderHeart(): void {
		const { model, options } = this;
		const isWished = Boolean(model && options.wishlist.get(model.id));
		this.$(".js-heart").attr("aria-pressed", String(isWished));
	}

	#build(): void {
		const options = { size: "cover", viewport: PICTURE } as const;
		// The markup comes first, since `createSubView` looks for `.js-picture` in it.
		setContent(this.el, garments_list_item());
		this.createSubView("picture", ImageView, options, ".js-picture");
	}
}
