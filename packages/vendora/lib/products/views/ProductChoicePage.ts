import context from "ambientbox";
import type { EventTable } from "modelbase";
import type { ProductEvent } from "../../analytics/busEvents";
import { getStoreId } from "../../core/position/currentStore";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import type Product from "../Product";
import type SizeVariant from "../SizeVariant";

export interface ProductChoicePageOptions extends CorePageOptions {
	/**
	 * The product. At first, only its code may be known. The page turns it into the chosen colour,
	 * and releases it in the end.
	 */
	model: Product;
	/** The size that is chosen first. */
	selectedSKU?: string | null;
}

/** The base of pages on which the customer chooses a colour and a size of a product. */
export default abstract class ProductChoicePage extends CorePage<ProductChoicePageOptions> {
	declare model: Product;
	protected readonly parts = new ViewParts(this.cache.content);
	/** The chosen size, and its label, which another colour may have, too. */
	selectedSKU: string | undefined;
	selectedSize: string | undefined;

	abstract onColorSelectorClick(event: JQuery.ClickEvent): void;

	abstract onSizeSelectorClick(event: JQuery.ClickEvent): void;

	override events(): EventTable {
		return {
			"click .js-color-selector": "onColorSelectorClick",
			"click .js-size-selector": "onSizeSelectorClick",
		};
	}

	/** The page needs no animation of its own, because the dialog around it moves. */
	override getAnimationPushDuration(): number {
		return 0;
	}

	override onDestroy(): void {
		this.model.releaseFirebase();
		super.onDestroy();
	}

	isModelFetched(): boolean {
		return this.model.isKnown();
	}

	/** Takes a size of the product, or its code. */
	setProductSize(size: SizeVariant | string | null | undefined): void {
		const found =
			typeof size === "string" ? this.model.getSizeVariant(size) : size;
		if (!found || String(found.id) === this.selectedSKU) return;
		this.selectedSKU = String(found.id);
		this.selectedSize = found.getLocalSize();
		this.render();
	}

	/** Keeps the chosen size if the new colour has it, too. */
	updateSize(): void {
		const { model, selectedSize = "" } = this;
		const same = model.getSizeVariantByLocalSize(selectedSize);
		this.options.selectedSKU = undefined;
		this.selectedSKU = undefined;
		this.selectedSize = undefined;
		this.setProductSize(same);
		this.render();
	}

	/** Tells the analysts once, when the stock has been read. */
	trackAnalytics(): void {
		const { model } = this;
		const track = () => {
			const { pubsub, collections } = context;
			const store = collections.stores?.get(getStoreId());
			const screenName = `scan_${store?.get("name") ?? ""}${model.get("name") ?? ""}`;
			pubsub.trigger("analytics", "mini_product_view", { products: [model] });
			pubsub.trigger("analytics", "mini_product_page", { screenName });
		};
		if (model.isStockRead) track();
		else this.listenToOnce(model, "stock:fetch", track);
	}

	protected track(event: ProductEvent): void {
		const products = [this.model];
		context.pubsub.trigger("analytics", event, { products, quantity: 1 });
	}
}
