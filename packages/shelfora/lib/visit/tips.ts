import context from "ambientbox";
import { requireClass } from "classbin";
import type { State } from "paneworks";
import { loadViews, type TooltipView, utils } from "vendora";
import { getPickingId, getStoreId } from "../core/currentVisit";
import { hasScanTab } from "../core/hasScanTab";
import { l } from "../core/texts";
import { waitForGreeting } from "./WelcomeStore";
import "./tips.css";

type Options = Parameters<typeof TooltipView.show>[0];
type Done = () => void;
/**
 * Describes a tip right before it is shown, when the app knows whether the store takes requests.
 * Undefined when there is nothing to explain in this store.
 */
type Describe = () => Options | undefined;

/** How often a tip is shown, unless the customer asks not to see it again. */
const TIMES = 5;

const SCAN = "scanner-page-in-store";
const NUMBER = "storepicking-id";
const WISHLIST = "wishlist-in-store";
const REQUEST = "storpicking-monitor-widget";

/** The keys of the tips that are on the screen or wait to be shown. */
const shown = new Set<string>();
let lastTip = Promise.resolve();

/** Explains a visit to a store: first the scan tab, then the number. The wishlist's tip waits until its tab is opened. */
export function showTips(): void {
	const { tabs } = context;
	tabs?.off("navigate", explainWishlist).on("navigate", explainWishlist);
	if (shown.size > 0) return;
	showTooltipScanPage(() => {
		if (getPickingId()) showTooltipPickingId();
	});
}

function explainWishlist(state: State | undefined): void {
	const isWishlist = state && state === context.states.wishlist;
	if (isWishlist && getStoreId()) showTooltipWishlistPage();
}

/** Explains the scan tab, and the requests that it is for. */
export function showTooltipScanPage(done?: Done): void {
	const scan = {
		icon: "icon-scan",
		label: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_SCAN_LABEL"),
	};
	const requests = [
		{
			icon: "icon-size",
			label: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_PICKING_LABEL"),
		},
		{
			icon: "icon-bell",
			label: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_NOTIFICATION_LABEL"),
		},
	];
	const describe = () => {
		const content = [
			...(hasScanTab() ? [scan] : []),
			...(utils.takesRequests() ? requests : []),
		];
		if (content.length === 0) return undefined;
		return {
			addClass: "scanner-page-tooltip",
			content,
			buttonCloseText: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_CLOSE"),
			buttonHideText: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_HIDE"),
		};
	};
	show(SCAN, describe, "scan", done);
}

/** Explains the number in the strip. It doesn't show together with the tip on the scan tab. */
export function showTooltipPickingId(done: Done = () => {}): void {
	if (shown.has(SCAN)) {
		done();
		return;
	}
	const tip = {
		addClass: "picking-id-tooltip",
		text: l("SCANNER_PAGE->TOOLTIP_PICKING_ID_TEXT"),
		buttonCloseText: l("SCANNER_PAGE->TOOLTIP_PICKING_ID_CLOSE"),
		buttonHideText: l("SCANNER_PAGE->TOOLTIP_PICKING_ID_HIDE"),
	};
	const describe = () => (utils.takesRequests() ? tip : undefined);
	show(NUMBER, describe, undefined, done);
}

/** Explains the wishlist in a store. */
export function showTooltipWishlistPage(done?: Done): void {
	const content = [
		{
			icon: "icon-wishlist",
			label: l("SCANNER_PAGE->TOOLTIP_WISHLIST_SAVE_LABEL"),
		},
		{
			icon: "icon-refresh-circle",
			label: l("SCANNER_PAGE->TOOLTIP_WISHLIST_STOCK_LABEL"),
		},
	];
	const request = {
		icon: "icon-punto-taglie",
		label: l("SCANNER_PAGE->TOOLTIP_WISHLIST_PICKING_LABEL"),
	};
	const describe = () => ({
		addClass: "wishlist-tooltip",
		content: utils.takesRequests() ? [...content, request] : content,
		buttonCloseText: l("SCANNER_PAGE->TOOLTIP_WISHLIST_CLOSE"),
		buttonHideText: l("SCANNER_PAGE->TOOLTIP_WISHLIST_HIDE"),
	});
	show(WISHLIST, describe, "wishlist", done);
}

/** Reminds the customer to send the list, which the strip's button opens. */
export function showTooltipRequest(): void {
	const tip = {
		addClass: "monitor-widget-tooltip",
		text: l("WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_TEXT"),
		buttonCloseText: l("WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_CLOSE"),
		arrowType: "top_right",
	};
	show(REQUEST, () => tip);
}

/** Shows a tip that points at a tab, or at the strip. It waits until the last tip has closed. */
function show(
	key: string,
	describe: Describe,
	tab?: string,
	done: Done = () => {},
): void {
	if (shown.has(key)) {
		done();
		return;
	}
	shown.add(key);
	lastTip = lastTip.then(() => open(key, describe, tab));
	lastTip.then(() => {
		shown.delete(key);
		done();
	});
}

/** Ends when the tip closes. Only the reminder to send the list shows above an open dialog. */
async function open(
	key: string,
	describe: Describe,
	tab?: string,
): Promise<void> {
	await waitForGreeting();
	await waitForStores();
	await new Promise<void>((resolve) => utils.Dialogs.whenClosed(resolve));
	if (key !== REQUEST && context.viewstack.canGoBack()) {
		await waitForTabs();
		if (!getStoreId()) return;
	}
	try {
		await loadViews();
	} catch {
		return;
	}
	const options = describe();
	if (!options) return;
	const TooltipView = requireClass("TooltipView");
	const { ARROW_BOTTOM_LEFT, ARROW_TOP_LEFT } = TooltipView;
	await new Promise<void>((resolve) => {
		const tip = TooltipView.show(
			{
				arrowType: tab ? ARROW_BOTTOM_LEFT : ARROW_TOP_LEFT,
				...options,
				tooltipId: "tooltip",
				tooltipKey: key,
				limitNumberOfShow: TIMES,
			},
			() => resolve(),
		);
		if (tab) pointAtTab(tip, tab);
	});
}

/** After a restart, the visit goes on before the stores have come. */
function waitForStores(): Promise<void> {
	const { stores } = context.collections;
	return new Promise((resolve) => utils.whenFetched(stores, () => resolve()));
}

/** Waits until no page and no dialog lies above the tabs. */
function waitForTabs(): Promise<void> {
	const { viewstack } = context;
	return new Promise((resolve) => {
		const look = () => {
			if (viewstack.canGoBack()) return;
			viewstack.off("popped clear", look);
			resolve();
		};
		viewstack.on("popped clear", look);
	});
}

/** Puts the tip's arrow over the middle of the tab's button. */
export function pointAtTab(tip: TooltipView | undefined, tab: string): void {
	tip?.pointAt(() => context.tabs.getButtonTab(tab));
}
