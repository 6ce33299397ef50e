/*
 * Collects the texts of the product page in one object, which `showButtons` reads from the options
 * of the page.
 */
import { l } from "../../../core/country/localizations";

/**
 * For texts that name the size, which is known only once the customer has chosen one.
 */
type ForSize = (size: string) => string;

/** Texts of the product page about the chosen size, and on the cart button. */
export interface ProductPageLabels {
	sizeAvailableInStoreStatusLabel: ForSize;
	sizeAvailableInStoreNotesLabel: string;
	sizeNotAvailableInStoreStatusLabel: ForSize;
	sizeNotAvailableInStoreNotesLabel: string;
	sizeAvailableForPickingInStoreNotesLabel: string;
	checkAvailabilityInStoreLabel: string;
	addToCartButtonInStoreLabel: string;
	addToCartButtonOnlineLabel: string;
	/**
	 * Stands on the cart button outside a store until a size is chosen.
	 */
	selectSizeCartButtonOnlineLabel: string;
	/**
	 * Shown in a store when the product as a whole isn't sold online, even before a size is
	 * chosen. The next one is for a chosen size that is sold out online.
	 */
	onlineUnavailabilityLabel: string;
	sizeOnlineUnavailabilityLabel: string;
}

/**
 * A function, so the plain texts are translated at the call and not when the module loads.
 */
export function getLabels(): ProductPageLabels {
	return {
		sizeAvailableInStoreStatusLabel: (size) =>
			l("PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS_2", { size }),
		sizeAvailableInStoreNotesLabel: l(
			"PRODUCTS->SIZE_AVAILABLE_IN_STORE_NOTES",
		),
		sizeNotAvailableInStoreStatusLabel: (size) =>
			l("PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS_2", { size }),
		sizeNotAvailableInStoreNotesLabel: l(
			"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_NOTES",
		),
		sizeAvailableForPickingInStoreNotesLabel: l(
			"PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_NOTES",
		),
		checkAvailabilityInStoreLabel: l(
			"PRODUCTS->CHECK_SIZE_AVAILABILITY_IN_STORE",
		),
		addToCartButtonInStoreLabel: l(
			"PRODUCTS->ADD_TO_CART_BUTTON_IN_STORE_LABEL",
		),
		addToCartButtonOnlineLabel: l("PRODUCTS->ADD_TO_CART_BUTTON_ONLINE_LABEL"),
		selectSizeCartButtonOnlineLabel: l(
			"PRODUCTS->SELECT_SIZE_CART_BUTTON_ONLINE_LABEL",
		),
		onlineUnavailabilityLabel: l("PRODUCTS->PRODUCT_NOT_AVAILABLE_ONLINE"),
		sizeOnlineUnavailabilityLabel: l("PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE_2"),
	};
}
