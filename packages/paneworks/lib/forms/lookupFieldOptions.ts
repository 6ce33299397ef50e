import type { ViewStack } from "layerdeck";
import type { Collection } from "modelbase";
import type BaseView from "../BaseView";
import type { BaseViewOptions } from "../BaseView";
import type { Content } from "../utils/html";
import type LookupPage from "./LookupPage";
import type { LookupPageOptions } from "./LookupPage";

export interface LookupFieldOptions extends BaseViewOptions {
	field: string;
	/** The models to pick from. */
	collection?: Collection;
	label?: Content;
	/** The title of the page. By default it is the label. */
	title?: Content | null;
	/** The attribute that marks a picked model with true. */
	selectField?: string;
	multiselect?: boolean;
	autoClose?: boolean;
	enabledFilter?: boolean;
	searchPlaceholder?: string | null;
	searchCancelText?: Content | null;
	placeholders?: number | null;
	lookupPageClass?: new (options: LookupPageOptions) => LookupPage;
	lookupPageClassName?: string | null;
	/** CSS classes of the page when `lookupPageClassName` is missing. */
	lookupPageAddClass?: string | null;
	lookupNavigationBarClassName?: string | null;
	lookupNavigationBarLeft?: LookupPageOptions["navigationBarLeft"];
	lookupNavigationBarRight?: LookupPageOptions["navigationBarRight"];
	lookupListItemHeight?: number;
	lookupListHeaderView?: BaseView | null;
	lookupListHeaderSize?: number | null;
	lookupListFooterView?: BaseView | null;
	lookupPageItemsPerRow?: number;
	swipeBack?: boolean;
	animatePreviousView?: boolean;
	/** The stack on which the page opens. */
	viewstack?: ViewStack;
	addClass?: string | null;
}

/**
 * Gives the options of the page. An option that is null for the field is null for the page,
 * too, and gets no default there.
 */
export function toPageOptions(options: LookupFieldOptions): LookupPageOptions {
	const pageOptions: LookupPageOptions = {
		swipeBack: options.swipeBack,
		title: options.title ?? options.label,
		navigationBarLeft: options.lookupNavigationBarLeft,
		navigationBarRight: options.lookupNavigationBarRight,
		searchPlaceholder: options.searchPlaceholder,
		searchCancelText: options.searchCancelText,
		placeholders: options.placeholders,
		listItemHeight: options.lookupListItemHeight,
		listHeaderView: options.lookupListHeaderView,
		listHeaderSize: options.lookupListHeaderSize,
		listFooterView: options.lookupListFooterView,
		multiselect: options.multiselect,
		selectField: options.selectField,
		autoClose: options.autoClose,
		itemsPerRow: options.lookupPageItemsPerRow,
		enabledFilter: options.enabledFilter,
		addClass: options.lookupPageClassName ?? options.lookupPageAddClass,
	};
	const barClassName = options.lookupNavigationBarClassName;
	if (typeof barClassName === "string") {
		pageOptions.addClassNavigationBar = barClassName;
	}
	return pageOptions;
}
