import context from "ambientbox";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";

/**
 * The stores know her by her numbers of today. Who uses the phone after her is called by
 * another one, and sees nothing of what she has asked for, or wanted to.
 */
export function leaveNumbers(): void {
	const { collections, models, network } = context;
	const { localPendingProductsPicking: pending } = collections;
	const storeId = getStoreId();
	const storeIds = collections.stores?.pluck("storeId") ?? [];
	for (const id of [...storeIds, storeId]) if (id) kept.pickingId(id).forget();
	kept.unansweredRequest.forget();
	network?.close("requested-picking");
	collections.productsRequestedPicking?.reset();
	pending?.fetch({ reset: true });
	pending?.clear().localProductsRequestedPicking.clear();
	context.pushNotificationController.deleteTag("storepicking-customer");
	if (storeId) models.pickingId?.request();
	else models.pickingId?.clear();
}
