import { isInStore } from "../../../core/position/currentStore";
import type ViewParts from "../../../core/views/ViewParts";
import { takesRequests } from "../../../stores/takesRequests";
import type ProductPage from "../ProductPage";

interface Stock {
	isThere?: boolean;
	status?: string;
	notes: string;
}

/** Tells a customer in a store whether the chosen size is there, and where. */
export function showStoreStock(page: ProductPage): void {
	const { parts } = page;
	const stock = isInStore() ? describeStock(page) : undefined;
	parts.show("store-availability", stock !== undefined);
	if (!stock) return;
	const { isThere, status, notes } = stock;
	parts.show("store-status", Boolean(status));
	parts.write("store-status-text", status ?? "");
	markStock(parts, "store-icon", isThere);
	parts.write("store-notes", notes);
}

/** Gives an icon the check mark of a size in stock or the alert of a missing one; by default, neither. */
export function markStock(
	parts: ViewParts,
	icon: string,
	isThere?: boolean,
): void {
	for (const name of ["available", "icon-check"])
		parts.mark(icon, name, isThere === true);
	for (const name of ["not-available", "icon-alert"])
		parts.mark(icon, name, isThere === false);
}

/** Gives undefined until the store's stock of the chosen size has been read. */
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
			// In a store that takes no requests from the app, the customer asks the staff for the size.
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
