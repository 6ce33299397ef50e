import { l } from "../../../core/country/localizations";
import type ProductPage from "../ProductPage";
import { showStoreStock } from "./showStoreStock";

/** A size label with more characters than these is written in smaller type. */
const FEW_CHARACTERS = 2;

/**
 * Shows the chosen colour and size, and what the store has of them. Food comes in no colours
 * and sizes.
 */
export function showChoice(page: ProductPage): void {
	const { parts } = page;
	parts.show("selector-buttons", page.model.isFood() !== true);
	showColor(page);
	const size = page.selectedSize ? page.getSizeLabel() : "";
	const label = `${l("PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL")} ${size}`;
	parts.mark("size-selector-button", "empty", !size);
	parts.setAttribute("size-selector-button", "aria-label", label);
	parts.write("size-label", size);
	parts.mark("size-label", "big-text", size.length > FEW_CHARACTERS);
	showStoreStock(page);
}

/** The button shows the cloth, or its icon when there is no picture of the cloth. */
export function showColor({ model, parts }: ProductPage): void {
	const cloth = model.images.getColorIcon()[0]?.get("url");
	const color = model.translate("color") ?? "";
	const label = `${l("PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL")} ${color}`;
	parts.mark("color-selector-button", "empty", !cloth);
	parts.setAttribute("color-selector-button", "aria-label", label);
	parts.setAttribute("color-preview", "src", cloth || null);
}

/** The selector opens in the place of its two buttons, which are hidden meanwhile. */
export function showSelectors({ parts }: ProductPage, isShown: boolean): void {
	for (const kind of ["color", "size"])
		parts.show(`${kind}-selector-button`, isShown);
}
