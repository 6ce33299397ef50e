import { l } from "../../../core/country/localizations";
import { writeText } from "../../../core/helpers/dom";
import type ProductPage from "../ProductPage";
import { showStoreStock } from "./showStoreStock";

/** A longer label is a word. */
const LETTERS = 2;

/** Shows which colour and size are chosen, and what a store has of them. Food has neither. */
export function showChoice(page: ProductPage): void {
	const isFood = page.model.isFood() === true;
	page.$(".js-selector-buttons").toggleClass("hide", isFood);
	showColor(page);
	const size = page.selectedSize ? page.getSizeLabel() : "";
	const label = `${l("PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL")} ${size}`;
	page
		.$(".js-size-selector-button")
		.toggleClass("empty", !size)
		.attr("aria-label", label);
	const $label = page.$(".js-size-label");
	writeText($label[0], size);
	$label.toggleClass("big-text", size.length > LETTERS);
	showStoreStock(page);
}

/** Without a picture of the cloth the button has its icon. */
export function showColor(page: ProductPage): void {
	const { model } = page;
	const cloth = model.images.getColorIcon()[0]?.get("url");
	const color = model.translate("color") ?? "";
	const label = `${l("PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL")} ${color}`;
	page
		.$(".js-color-selector-button")
		.toggleClass("empty", !cloth)
		.attr("aria-label", label);
	page.$(".js-color-preview").attr("src", cloth || null);
}
