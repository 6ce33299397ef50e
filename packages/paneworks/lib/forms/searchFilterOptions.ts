import type { BaseViewOptions } from "../BaseView";
import type { Content } from "../utils/html";

export interface SearchFilterViewOptions extends BaseViewOptions {
	/** The text at the beginning. */
	filter?: string | null;
	/** Whether there is a button to scan a barcode. */
	barcode?: boolean;
	placeholder?: string | null;
	/** The text of the cancel button. Without it there is none. */
	cancelText?: Content | null;
	/** Whether the cancel button hides when the input loses the focus. */
	hideCancelOnBlur?: boolean;
	/** Has no effect: the bar above the keyboard is always hidden for this box. */
	accessoryBar?: boolean;
	/** The result of a scan in a browser, which has no scanner. */
	sampleBarcode?: string;
	searchClass?: string;
	clearClass?: string;
	barcodeClass?: string;
	/** The name of the clear button for screen readers. */
	clearLabel?: string;
	addClass?: string | (() => string) | null;
	/** Called by the barcode button. By default it scans a code. */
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
