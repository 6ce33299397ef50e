import context from "ambientbox";
import type { EventTable } from "modelbase";
import type { ProductEvent } from "../../analytics/busEvents";
import { getStoreId } from "../../core/position/currentStore";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type Product from "../Product";
import type SizeVariant from "../SizeVariant";

export interface ProductChoicePageOptions extends CorePageOptions {
	/** It may know no more than its code yet. The page makes it another colour, and releases it in the end. */
	model: Product;
	/** The size to begin with. */
	selectedSKU?: string | null;
}

/** The base of the sheets on which a colour and a size of a product are chosen. */
export default abstract class ProductChoicePage extends CorePage<ProductChoicePageOptions> {
	declare model: Product;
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

	/** It arrives with its dialog. */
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

	/** Keeps the size in another colour, if it comes in it. */
	updateSize(): void {
		const { model, selectedSize = "" } = this;
		const same = model.getSizeVariantByLocalSize(selectedSize);
		this.options.selectedSKU = undefined;
		this.selectedSKU = undefined;
		this.selectedSize = undefined;
		this.setProductSize(same);
		this.render();
	}

	/** Once, when it is known what there is. */
	trackAnalytics(): void {
		const { model } = this;
		this.listenToOnce(model, "stock:fetch", () => {
			const { pubsub, collections } = context;
			const store = collections.stores?.get(getStoreId());
			const screenName = `scan_${store?.get("name") ?? ""}${model.get("name") ?? ""}`;
			pubsub.trigger("analytics", "mini_product_view", { products: [model] });
			pubsub.trigger("analytics", "mini_product_page", { screenName });
		});
	}

	protected track(event: ProductEvent): void {
		const products = [this.model];
		context.pubsub.trigger("analytics", event, { products, quantity: 1 });
	}
}
