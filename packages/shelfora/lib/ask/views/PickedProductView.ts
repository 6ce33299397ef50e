/*
 * Builds a product row once and then refills it on each render, so the same row can show another
 * model later. A subclass turns its model into the plain fields of `PickedProduct` with
 * `describe`, and can add buttons with `getActions`.
 */
import type { Model } from "modelbase";
import { ImageView, ListItemView, type Markup, setContent } from "paneworks";
import { utils } from "vendora";
import { l } from "../../core/texts";
import picked_product from "./picked_product";
import "./PickedProductView.css";

export interface PickedProduct {
	sku?: string;
	name?: string;
	summary?: string | null;
	color?: string | null;
	size?: string;
	/** The address of the picture. */
	image?: string | null;
}

/** A row with a size: its picture, and the details that help the staff to find it. */
export default abstract class PickedProductView<
	Item extends Model,
> extends ListItemView<Item> {
	protected readonly parts = new utils.ViewParts(this.el);
	readonly #image = new ImageView({ size: "contain", autoload: true });

	abstract describe(item: Item): PickedProduct;

	/** The buttons of the row, if it has any. */
	getActions(_titleId: string): Markup | undefined {
		return undefined;
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			// The view's own `cid` keeps the ids of the rows apart. Title and buttons must get the
			// same id, since the buttons refer to the title by it.
			const id = `picked-${this.cid}`;
			setContent(this.el, picked_product(id, this.getActions(id)));
			this.showSubView("image", this.#image, ".js-image");
		}
		// A row without a model turns transparent but keeps its place and height. Its old contents
		// remain until the next model comes.
		this.el.style.opacity = this.model ? "1" : "0";
		if (this.model) this.#fill(this.describe(this.model));
	}

	#fill({ sku, name, summary, color, size, image }: PickedProduct): void {
		const { parts } = this;
		this.#image.setSource(image ?? "");
		parts.writeIfAny("summary", summary);
		// Missing parts drop out before the join, so a product with a color but no size shows no
		// stray comma.
		parts.write(
			"variant",
			[
				color && `${l("LOCAL-PENDIG-LIST-ITEM->LABEL_COLOR")}: ${color}`,
				size && `${l("LOCAL-PENDIG-LIST-ITEM->LABEL_SIZE")}: ${size}`,
			]
				.filter(Boolean)
				.join(", "),
		);
		parts.write(
			"name",
			name ? `${l("LOCAL-PENDIG-LIST-ITEM->LABEL_NAME")}: ${name}` : "",
		);
		parts.write("sku", sku ?? "");
	}
}
