import context from "ambientbox";
import { utils } from "vendora";
import { showTips, showTooltipPickingId } from "./tips";

/**
 * Called when the customer enters a store, and when the app starts while the customer is still
 * there.
 */
export function enterStore(storeId?: string): void {
	if (storeId) sendTags(storeId);
	showTips();
	context.models.pickingId?.request((error) => {
		if (!error) showTooltipPickingId();
		else
			utils.whenFetched(context.collections.stores, () => {
				// A store that takes no requests has no numbers.
				if (utils.takesRequests()) context.pubsub.trigger("error", error);
			});
	});
}

/** Tells the push services in which store the customer is, and since when. */
function sendTags(storeId: string): void {
	const { pushNotificationController: controller } = context;
	const now = utils.dayjs();
	const date = now.format("YYYY-MM-DD");
	const time = now.format("YYYY-MM-DD HH:mm:ss");
	controller.sendTag("storepicking-store-id", String(storeId));
	controller.sendTag("storepicking-store-checkin-date", date);
	controller.sendTag("storepicking-store-checkin-datetime", time);
}
