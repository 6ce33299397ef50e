import context from "ambientbox";
import { utils } from "vendora";
import { getDeviceToken, getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";
import { l } from "../core/texts";
import ProductRequestedPicking, {
	type RequestedAttributes,
} from "../follow/ProductRequestedPicking";
import CreateRequest from "./CreateRequest";
import type LocalPendingProductsPicking from "./LocalPendingProductsPicking";

type List = LocalPendingProductsPicking;

/**
 * Requests the whole list from the staff, but no size twice: when an answer got lost, the
 * store's own list tells whether the request has arrived.
 */
export async function askStaff(list: List): Promise<void> {
	const storeId = getStoreId();
	const skus = list.pluck("sku");
	await utils.answerOf((done) => context.models.pickingId?.whenValid(done));
	if (storeId !== getStoreId())
		throw new Error(l("PICKING_ID->ERROR_STORE_ID"));
	if (kept.unansweredRequest.get()) await readStoresList(list);
	const unasked = findUnasked(list, skus);
	if (unasked.length > 0) await sendRequest(list, unasked);
	list.moveToRequested(skus);
	list.trigger("requested");
}

/** Moves the sizes of an unanswered request to the requested ones, once the store lists them. */
export function resolveUnanswered(list: List): void {
	const request = kept.unansweredRequest.get();
	if (request?.deviceToken !== getDeviceToken()) return;
	const { productsRequestedPicking: requested } = context.collections;
	const arrived = request?.skus.filter((sku) => {
		const id = requested?.get(sku)?.get("request_id");
		return id && !request.knownRequests.includes(id);
	});
	if (!arrived?.length) return;
	kept.unansweredRequest.forget();
	list.moveToRequested(arrived);
}

async function sendRequest(list: List, skus: string[]): Promise<void> {
	const { productsRequestedPicking: requested } = context.collections;
	kept.unansweredRequest.set({
		deviceToken: getDeviceToken() ?? "",
		skus,
		knownRequests: requested?.pluck("request_id") ?? [],
	});
	try {
		await utils.request((handlers) =>
			CreateRequest.of(skus).save(null, handlers),
		);
	} catch (failure) {
		const isListed = async () => {
			await readStoresList(list);
			return findUnasked(list, skus).length === 0;
		};
		if (await utils.hasArrived(failure, isListed)) return;
		if (isRefused(failure)) kept.unansweredRequest.forget();
		throw failure;
	}
	kept.unansweredRequest.forget();
	requested?.add(skus.map(toRequested), { merge: true });
}

/** Shows the size as requested until the store's own list is read. */
function toRequested(sku: string): Partial<RequestedAttributes> {
	const { STATUS_REQUEST_OPEN, STAUTS_NEW } = ProductRequestedPicking;
	return { sku, request_status: STATUS_REQUEST_OPEN, status: STAUTS_NEW };
}

/** Whether the store has refused the request. After any other failure, the store may have it. */
function isRefused(failure: unknown): boolean {
	return ["refused", "gone"].includes(utils.judge(failure));
}

function findUnasked(list: List, skus: string[]): string[] {
	const { localProductsRequestedPicking: asked } = list;
	return skus.filter((sku) => !asked.has(sku));
}

async function readStoresList(list: List): Promise<void> {
	await utils.request((handlers) =>
		context.collections.productsRequestedPicking?.fetch(handlers),
	);
	resolveUnanswered(list);
}
