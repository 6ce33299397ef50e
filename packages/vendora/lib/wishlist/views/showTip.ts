import context from "ambientbox";
import { l } from "../../core/country/localizations";
import TooltipView from "../../core/views/widgets/TooltipView";
import type WishlistPage from "./WishlistPage";

/** How often the tip is shown, unless the customer asks not to see it again. */
const TIMES = 5;

/**
 * Shows a tip about the wishlist that points at its tab. When a dialog lies above the page, as
 * for a new customer, the tip waits until the customer opens the page again.
 */
export function showTip(page: WishlistPage): void {
	if (context.viewstack.canGoBack()) return;
	const options = {
		tooltipId: "tooltip",
		tooltipKey: "wishlist-out-of-store",
		limitNumberOfShow: TIMES,
		addClass: "wishlist-tooltip-out-of-store",
		content: [
			{
				icon: "icon-wishlist",
				label: l("WISHLIST->TOOLTIP_OUT_OF_STORE_WISH"),
			},
			{
				icon: "icon-refresh-circle",
				label: l("WISHLIST->TOOLTIP_OUT_OF_STORE_STOCK"),
			},
		],
		buttonCloseText: l("WISHLIST->TOOLTIP_INFO_CLOSE"),
		buttonHideText: l("WISHLIST->TOOLTIP_INFO_HIDE"),
		arrowType: TooltipView.ARROW_BOTTOM_LEFT,
	};
	const tip = TooltipView.show(options, (_error, _isClosed, isUnwanted) => {
		const event = "wishlist_tutorial_do_not_show_anymore";
		if (isUnwanted) context.pubsub.trigger("analytics", event, page.getName());
	});
	const { tabs } = context;
	if (tabs) tip?.pointAt(() => tabs.getButtonTab("wishlist"));
}
