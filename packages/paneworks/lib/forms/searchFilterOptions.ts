import type { BaseViewOptions } from "../BaseView";
import type { Content } from "../utils/html";

export interface SearchFilterViewOptions extends BaseViewOptions {
	/** The text at first. */
	filter?: string | null;
	/** Offers the barcode button. */
	barcode?: boolean;
	placeholder?: string | null;
	/** Without a text there is no cancel button. */
	cancelText?: Content | null;
	/** Whether the box looks idle again as soon as the customer leaves the input. */
	hideCancelOnBlur?: boolean;
	/** Accepted from callers; the keyboard has no bar of buttons here in any case. */
	accessoryBar?: boolean;
	/** The code that a browser gives, which has no scanner. */
	sampleBarcode?: string;
	searchClass?: string;
	clearClass?: string;
	barcodeClass?: string;
	/** What a screen reader calls the icon that empties the input. */
	clearLabel?: string;
	addClass?: string | (() => string) | null;
	/** What the barcode button does; by default it scans a code. */
	barcodeCallback?: () => void;
}

declare module "../utils/getContextOptions" {
	interface KitOptions {
		SearchFilterView: SearchFilterViewOptions;
	}
}

export const SEARCH_FILTER_DEFAULTS = {
	filter: "",
	barcode: false,
	placeholder: "Search...",
	cancelText: "Cancel",
	hideCancelOnBlur: true,
	accessoryBar: false,
	sampleBarcode: "barcode",
	searchClass: "icon-search",
	clearClass: "icon-delete",
	barcodeClass: "icon-barcode",
	clearLabel: "Clear",
} satisfies SearchFilterViewOptions;
