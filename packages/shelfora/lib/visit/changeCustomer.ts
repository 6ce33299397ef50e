import context from "ambientbox";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";

type Customer = { id?: string | number } | undefined;

/** The id of the customer who signed out last in this run of the app. */
let formerId: string | number | undefined;

/**
 * Remembers the customer who signs out. The numbers stay, because the same customer may sign
 * in again while the staff bring the products.
 */
export function noteSignOut(customer: Customer): void {
	formerId = customer?.id;
	kept.isSignedOut.set(true);
}

/** Another customer gets new numbers in the stores, and doesn't see the products of the customer before. */
export function noteSignIn(customer: Customer): void {
	if (!kept.isSignedOut.get()) return;
	kept.isSignedOut.forget();
	const isSame = formerId !== undefined && formerId === customer?.id;
	if (!isSame) leaveNumbers();
}

function leaveNumbers(): void {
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
