import context from "ambientbox";
import { requireClass } from "classbin";
import { l } from "../../core/texts";
import { pointAtTab } from "../../visit/tips";

/** How often the tip is shown, unless the customer asks not to see it again. */
const TIMES = 5;

/**
 * Explains the scan tab outside of a store. When a dialog is open, the tip waits until the
 * customer opens the tab again.
 */
export function showTipOutOfStore(screenName: string): void {
	if (context.viewstack.canGoBack()) return;
	const TooltipView = requireClass("TooltipView");
	const tip = TooltipView.show(
		{
			tooltipId: "tooltip",
			tooltipKey: "scan-out-of-store",
			limitNumberOfShow: TIMES,
			addClass: "scan-tooltip-out-of-store",
			content: [
				{
					icon: "icon-scan",
					label: l("SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_SCAN"),
				},
				{
					icon: "icon-bell",
					label: l("SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_PICKING"),
				},
			],
			buttonCloseText: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_CLOSE"),
			buttonHideText: l("SCANNER_PAGE->TOOLTIP_PAGE_INFO_HIDE"),
			arrowType: TooltipView.ARROW_BOTTOM_LEFT,
		},
		(_error, _isClosed, isUnwanted) => {
			const event = "scan_tutorial_do_not_show_anymore";
			if (isUnwanted) context.pubsub.trigger("analytics", event, screenName);
		},
	);
	pointAtTab(tip, "scan");
}
