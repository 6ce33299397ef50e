import context from "ambientbox";
import { l } from "../../../core/country/localizations";
import { isInStore } from "../../../core/position/currentStore";
import { isSoldOut } from "../../isSoldOut";
import { keepPreferredSize, readPreferredSize } from "../../preferredSize";
import type SizeVariant from "../../SizeVariant";
import type ProductPage from "../ProductPage";

/**
 * Chooses the size that the page was opened for, else the one that the customer last chose
 * for a product of this category. Food with a single size needs no choice.
 */
export function chooseFirstSize(page: ProductPage): void {
	const { model, options } = page;
	if (page.selectedSKU) return;
	const sizes = model.getSizeVariants();
	const only = model.isFood() && sizes.length === 1 ? sizes.at(0) : undefined;
	const preferred = readPreferredSize(model);
	page.setProductSize(
		options.selectedSKU ??
			only ??
			(preferred && sizes.getSizeVariantByLocalSize(preferred)),
	);
}

export function chooseSize(page: ProductPage, size: SizeVariant): void {
	const sku = String(size.id);
	const label = size.getLocalSize();
	keepPreferredSize(page.model, label);
	page.model.set({ sku });
	if (sku === page.selectedSKU) return;
	page.selectedSKU = sku;
	page.selectedSize = label;
	page.render();
}

/**
 * Finds the chosen size again after the product has become another colour, where the same size has
 * another code. It tells the customer nothing, because the stock of that colour hasn't loaded yet:
 * `carrySizeOver` does that afterwards.
 */
export function followColor(
	page: Pick<ProductPage, "model" | "selectedSKU" | "selectedSize">,
): void {
	const { model, selectedSKU, selectedSize } = page;
	if (!selectedSize || model.getSizeVariant(selectedSKU)) return;
	const same = model.getSizeVariantByLocalSize(selectedSize);
	page.selectedSKU = same && String(same.id);
}

/**
 * Chooses the same size in the new colour, and tells the customer when it is missing or sold
 * out. If it is missing, no size is chosen any more.
 */
export function carrySizeOver(page: ProductPage): void {
	const { model, selectedSize: size } = page;
	const same = size ? model.getSizeVariantByLocalSize(size) : undefined;
	page.setProductSize(same);
	if (size && (!same || isSoldOut(model, same.id)))
		context.pubsub.trigger(
			"error",
			l("PRODUCTS->SIZE_NOT_AVAILABLE_FOR_COLOR", { size }),
		);
	if (!same) {
		page.selectedSKU = undefined;
		page.selectedSize = undefined;
	}
	page.render();
}

export function readStocks(page: ProductPage): void {
	const { model, selectedSKU: sku } = page;
	page.ecommerceStock = sku ? model.getEcommerceStockFromSKU(sku) : undefined;
	page.storeStock = sku ? model.getStoreStockFromSKU(sku) : undefined;
	page.locatorStock = isInStore() ? page.storeStock : page.ecommerceStock;
	page.availableForPicking = page.storeStock?.isInWarehouse() === true;
	page.availableInStore = page.storeStock?.isInStore() === true;
}
