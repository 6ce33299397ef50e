import { isInStore } from "../../../core/position/currentStore";
import { takesRequests } from "../../../stores/takesRequests";
import type ProductPage from "../ProductPage";

interface Stock {
	isThere?: boolean;
	status?: string;
	notes: string;
}

/** Tells a customer in a store where there the size is. */
export function showStoreStock(page: ProductPage): void {
	const stock = isInStore() ? describeStock(page) : undefined;
	page.$(".js-store-availability").toggleClass("hide", !stock);
	if (!stock) return;
	const { isThere, status, notes } = stock;
	page.$(".js-store-status").toggleClass("hide", !status);
	page.$(".js-store-status-text").text(status ?? "");
	page
		.$(".js-store-icon")
		.toggleClass("available icon-check", isThere === true)
		.toggleClass("not-available icon-alert", isThere === false);
	page.$(".js-store-notes").text(notes);
}

/** Nothing while the store hasn't said what it has. */
function describeStock(page: ProductPage): Stock | undefined {
	const { options, model, selectedSKU } = page;
	if (!selectedSKU) return { notes: options.checkAvailabilityInStoreLabel };
	if (!model.inStoreStocks?.fetched) return undefined;
	const size = page.getSizeLabel();
	if (page.availableInStore)
		return {
			isThere: true,
			status: options.sizeAvailableInStoreStatusLabel(size),
			notes: options.sizeAvailableInStoreNotesLabel,
		};
	if (page.availableForPicking)
		return {
			isThere: true,
			// Who can't have it brought gets it from the staff all the same.
			notes: takesRequests()
				? options.sizeAvailableForPickingInStoreNotesLabel
				: options.sizeNotAvailableInStoreNotesLabel,
		};
	return {
		isThere: false,
		status: options.sizeNotAvailableInStoreStatusLabel(size),
		notes: options.sizeNotAvailableInStoreNotesLabel,
	};
}
