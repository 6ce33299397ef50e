import { writeText } from "../../../core/helpers/dom";
import { isInStore } from "../../../core/position/currentStore";
import { wake } from "../../../core/views/wake";
import { takesRequests } from "../../../stores/takesRequests";
import { isSoldOutOnline } from "../../isSoldOut";
import type ProductPage from "../ProductPage";

interface Buttons {
	/** What the cart button says; without it there is none. */
	cart?: string;
	/** Whether the cart button is the way forward, before all others. */
	isCartFirst?: boolean;
	/** Why there is no cart button in a store. */
	notice?: string;
	/** Whether the size is sold out online, and where else to get it. */
	isSoldOut?: boolean;
	/** Whether the staff can bring the size from behind the door. */
	isOnRequest?: boolean;
}

/** Offers what the customer can do with the chosen size where she is. */
export function showButtons(page: ProductPage): void {
	const inStore = isInStore();
	const hasSize = Boolean(page.selectedSKU);
	const { cart, isCartFirst, notice, isSoldOut, isOnRequest } = inStore
		? chooseInStore(page)
		: chooseOnline(page);
	placeCartButton(page, isCartFirst === true);
	page.$(".js-add-to-cart").toggleClass("hide", cart === undefined);
	page
		.$(".js-cart-button")
		.toggleClass("important-button", !inStore)
		.toggleClass("outline-button", inStore);
	const isWaiting = hasSize && page.isWaitingForStocks();
	wake(page.$(".js-cart-button"), !isWaiting);
	page.$(".js-cart-icon").toggleClass("hide", !hasSize && !inStore);
	writeText(page.$(".js-cart-label")[0], cart ?? "");
	page.$(".js-back-in-stock").toggleClass("hide", !isSoldOut);
	page.$(".js-picklist-button").toggleClass("hide", !isOnRequest);
	page
		.$(".js-not-online")
		.toggleClass("hide", !notice)
		.text(notice ?? "");
}

function chooseOnline(page: ProductPage): Buttons {
	const { options, selectedSKU } = page;
	if (!selectedSKU)
		return {
			cart: options.selectSizeCartButtonOnlineLabel,
			isCartFirst: true,
		};
	return isSoldOutOnline(page.model, selectedSKU)
		? { isSoldOut: true }
		: { cart: options.addToCartButtonOnlineLabel, isCartFirst: true };
}

function chooseInStore(page: ProductPage): Buttons {
	const { options, selectedSKU, availableInStore, availableForPicking } = page;
	const isOnRequest =
		Boolean(selectedSKU) &&
		!availableInStore &&
		availableForPicking &&
		takesRequests();
	if (!page.model.isB2C())
		return { isOnRequest, notice: options.onlineUnavailabilityLabel };
	if (!selectedSKU) return {};
	return isSoldOutOnline(page.model, selectedSKU)
		? { isOnRequest, notice: options.sizeOnlineUnavailabilityLabel }
		: { isOnRequest, cart: options.addToCartButtonInStoreLabel };
}

/** The word between the buttons stays between them. */
export function placeCartButton(page: ProductPage, isFirst: boolean): void {
	const $button = page.$(".js-cart-button");
	const $separator = page.$(".js-add-to-cart > .or");
	const isNowFirst = !$separator.next().is($button);
	if (isFirst === isNowFirst) return;
	const $block = page.$(".js-add-to-cart");
	const $wishlist = page.$(".js-wishlist-button");
	if (isFirst) {
		$separator.before($button);
		$wishlist.before($block);
	} else {
		$separator.after($button);
		$wishlist.after($block);
	}
}
