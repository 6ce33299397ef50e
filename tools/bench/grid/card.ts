/*
 * Builds product cards from the app's own template, outside the app's grid. The template is
 * rendered for the first card only, and later cards clone the parsed result. The card is then
 * filled through its js- classes, and parts such as the badge or the reduced price are revealed
 * only if the product calls for them.
 */
import { l } from "../../../packages/vendora/lib/core/country/localizations";
import { findBadge } from "../../../packages/vendora/lib/products/views/badges";
import products_list_item from "../../../packages/vendora/lib/products/views/products_list_item";
import type SearchProduct from "../../../packages/vendora/lib/search/SearchProduct";

const markup = document.createElement("template");

/** Builds a card with the same content as the app's. It can't show another product later. */
export function createCard(product: SearchProduct): HTMLElement {
	// The markup is shared by all cards, so nothing in it may depend on the product.
	markup.innerHTML ||= String(
		products_list_item({ id: "card", showWishlistButton: true }),
	);
	const card = document.createElement("div");
	card.className = "products-list-item";
	card.append(markup.content.cloneNode(true));
	// The cast hides a null: if the template lacks a class that is used below, the line that uses
	// it throws.
	const find = (name: string) =>
		card.querySelector(`.js-${name}`) as HTMLElement;

	const picture = find("picture");
	// The image is positioned absolutely and gives its parent no height, so the ratio has to
	// reserve it.
	picture.style.aspectRatio = "2 / 3";
	const image = new Image();
	image.style.cssText =
		"position: absolute; z-index: -1; width: 100%; height: 100%; object-fit: cover";
	image.src = product.getProductImage().get("url") ?? "";
	picture.append(image);

	const { price } = product;
	const isReduced = price.isOriginalPriceDifferentFromSellingPrice();
	find("summary").textContent = product.get("summary") ?? "";
	find("full-price").textContent = price.getFormattedOriginalPrice();
	find("prices").classList.toggle("reduced", isReduced);
	if (isReduced) {
		find("selling-price").textContent = price.getFormattedSellingPrice();
		find("selling-price").hidden = false;
	}
	const badge = findBadge(product);
	// The name of the badge is also the name in its element's js- class.
	if (badge) find(badge).hidden = false;
	if (badge === "sale") {
		// A value of 30 becomes "-30%".
		const discount = `-${product.get("salePercentageValue")}%`;
		find("sale").textContent = l("PRODUCTS->SALES", { discount });
	}
	if (product.isBestSeller()) find("best-seller").hidden = false;
	for (const icon of product.images.getColorIcon()) {
		const dot = new Image(14, 14);
		dot.className = "color";
		dot.src = icon.get("url") ?? "";
		find("colors").append(dot);
	}
	return card;
}
