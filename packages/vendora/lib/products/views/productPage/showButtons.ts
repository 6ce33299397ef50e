import { isInStore } from "../../../core/position/currentStore";
import { toggleActive } from "../../../core/views/toggleActive";
import { takesRequests } from "../../../stores/takesRequests";
import { isSoldOutOnline } from "../../isSoldOut";
import type ProductPage from "../ProductPage";

interface Buttons {
	/** The label of the cart button. Without one the button is hidden. */
	cart?: string;
	/** Whether the cart button stands before the others. */
	isCartFirst?: boolean;
	/** Tells a customer in a store why there is no cart button. */
	notice?: string;
	/** Whether the size is sold out online. The page then offers a message and the nearest store. */
	isSoldOut?: boolean;
	/** Whether the staff can bring the size from the stockroom. */
	isOnRequest?: boolean;
}

/** Shows the buttons for the chosen size. In a store there are other buttons than elsewhere. */
export function showButtons(page: ProductPage): void {
	const { parts } = page;
	const inStore = isInStore();
	const hasSize = Boolean(page.selectedSKU);
	const { cart, isCartFirst, notice, isSoldOut, isOnRequest } = inStore
		? chooseInStore(page)
		: chooseOnline(page);
	placeCartButton(page, isCartFirst === true);
	parts.show("add-to-cart", cart !== undefined);
	parts.mark("cart-button", "important-button", !inStore);
	parts.mark("cart-button", "outline-button", inStore);
	const isWaiting = hasSize && page.isWaitingForStocks();
	toggleActive(page.$(".js-cart-button"), !isWaiting);
	parts.show("cart-icon", hasSize || inStore);
	parts.write("cart-label", cart ?? "");
	parts.show("back-in-stock", isSoldOut === true);
	parts.show("picklist-button", isOnRequest === true);
	parts.writeIfAny("not-online", notice);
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

/** Moves the cart button before or behind the wishlist button, with the "or" between them. */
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
