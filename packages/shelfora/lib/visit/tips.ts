import context from "ambientbox";
import { requireClass } from "classbin";
import { loadViews, type TooltipView } from "vendora";
import { getPickingId, getStoreId } from "../core/currentVisit";
import { l } from "../core/texts";
import "./tips.css";

type Options = Parameters<typeof TooltipView.show>[0];
type Done = () => void;

/** How often somebody is told who doesn't mind. */
const TIMES = 5;

const SCAN = "scanner-page-in-store";
const NUMBER = "storepicking-id";
const WISHLIST = "wishlist-in-store";
const REQUEST = "storpicking-monitor-widget";

/** Those on the screen, or about to come there. */
const shown = new Set<string>();
let lastTip = Promise.resolve();

let isTelling = false;

/** Tells one thing after the other who is in a store for the first times. */
export function showTips(): void {
	if (isTelling) return;
	isTelling = true;
	const end = () => {
		isTelling = false;
	};
	const showLast = () => showTooltipWishlistPage(end);
	showTooltipScanPage(() => {
		if (getPickingId()) showTooltipPickingId(showLast);
		else showLast();
	});
}

/** What the scan tab is for. */
export function showTooltipScanPage(done?: Done): void {
	const content = [
		{
			icon: "icon-scan",
			label: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_SCAN_LABEL"),
		},
		{
			icon: "icon-size",
			label: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_PICKING_LABEL"),
		},
		{
			icon: "icon-bell",
			label: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_NOTIFICATION_LABEL"),
		},
	];
	const tip = {
		tooltipKey: SCAN,
		addClass: "scanner-page-tooltip",
		content,
		buttonCloseText: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_CLOSE"),
		buttonHideText: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_HIDE"),
	};
	show(tip, "scan", done);
}

/** What the number in the strip is for, which the tip on the scan tab doesn't cover. */
export function showTooltipPickingId(done: Done = () => {}): void {
	if (shown.has(SCAN)) {
		done();
		return;
	}
	const tip = {
		tooltipKey: NUMBER,
		addClass: "picking-id-tooltip",
		text: l("SCANNER_PAGE->TOOLTIP_PICKING_ID_TEXT"),
		buttonCloseText: l("SCANNER_PAGE->TOOLTIP_PICKING_ID_CLOSE"),
		buttonHideText: l("SCANNER_PAGE->TOOLTIP_PICKING_ID_HIDE"),
	};
	show(tip, undefined, done);
}

/** What the wishlist can do in a store. */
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
		{
			icon: "icon-punto-taglie",
			label: l("SCANNER_PAGE->TOOLTIP_WISHLIST_PICKING_LABEL"),
		},
	];
	const tip = {
		tooltipKey: WISHLIST,
		addClass: "wishlist-tooltip",
		content,
		buttonCloseText: l("SCANNER_PAGE->TOOLTIP_WISHLIST_CLOSE"),
		buttonHideText: l("SCANNER_PAGE->TOOLTIP_WISHLIST_HIDE"),
	};
	show(tip, "wishlist", done);
}

/** That a list is not yet a request, which the strip's button leads to. */
export function showTooltipRequest(): void {
	const tip = {
		tooltipKey: REQUEST,
		addClass: "monitor-widget-tooltip",
		text: l("WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_TEXT"),
		buttonCloseText: l("WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_CLOSE"),
		arrowType: "top_right",
	};
	show(tip, undefined);
}

/** Points at a tab, or at the strip above all of them. Each comes once at a time, and waits for the last one to end. */
function show(
	options: Options,
	tab: string | undefined,
	done: Done = () => {},
): void {
	const { tooltipKey = "" } = options;
	if (shown.has(tooltipKey)) {
		done();
		return;
	}
	shown.add(tooltipKey);
	lastTip = lastTip.then(() => open(options, tab));
	lastTip.then(() => {
		shown.delete(tooltipKey);
		done();
	});
}

/** Ends with the tip. Only the one on what she has just done comes while a dialog is open. */
async function open(options: Options, tab?: string): Promise<void> {
	if (options.tooltipKey !== REQUEST && context.viewstack.canGoBack()) {
		await untilUncovered();
		if (!getStoreId()) return;
	}
	try {
		await loadViews();
	} catch {
		return;
	}
	const TooltipView = requireClass("TooltipView");
	const { ARROW_BOTTOM_LEFT, ARROW_TOP_LEFT } = TooltipView;
	await new Promise<void>((resolve) => {
		const tip = TooltipView.show(
			{
				arrowType: tab ? ARROW_BOTTOM_LEFT : ARROW_TOP_LEFT,
				...options,
				tooltipId: "tooltip",
				limitNumberOfShow: TIMES,
			},
			() => resolve(),
		);
		if (tab) pointAtTab(tip, tab);
	});
}

/** Until nothing lies over the tabs. */
function untilUncovered(): Promise<void> {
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

/** At the middle of its button. */
export function pointAtTab(tip: TooltipView | undefined, tab: string): void {
	tip?.pointAt(() => context.tabs.getButtonTab(tab));
}
