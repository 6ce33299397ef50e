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

/** How often the store's list is read after a failure that isn't a refusal. */
const LOOKS = 3;
const NEXT_LOOK_MS = 2000;

/**
 * Requests the whole list from the staff, and nothing twice: when an answer got lost, the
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
	if (unasked.length > 0) await ask(list, unasked);
	list.moveToRequested(skus);
	list.trigger("requested");
}

/** Moves the sizes of an unanswered request to the requested ones, once the store lists them. */
export function settleUnanswered(list: List): void {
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

async function ask(list: List, skus: string[]): Promise<void> {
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
		const isFinal = isRefused(failure);
		await lookForRequest(list, isFinal ? 1 : LOOKS).catch(() => {});
		if (findUnasked(list, skus).length === 0) return;
		if (isFinal) kept.unansweredRequest.forget();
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

/**
 * After any other failure the store may have the request or not. It can have it even after a
 * refusal, which then answers the same request sent twice by the line.
 */
function isRefused(failure: unknown): boolean {
	return ["refused", "gone"].includes(utils.judge(failure));
}

function findUnasked(list: List, skus: string[]): string[] {
	const { localProductsRequestedPicking: asked } = list;
	return skus.filter((sku) => !asked.has(sku));
}

/** After a gateway has given up, the store can still be at work on the request. */
async function lookForRequest(list: List, looks: number): Promise<void> {
	for (let look = 1; ; look++) {
		await readStoresList(list);
		if (look === looks || !kept.unansweredRequest.get()) return;
		await utils.pause(NEXT_LOOK_MS);
	}
}

async function readStoresList(list: List): Promise<void> {
	await utils.request((handlers) =>
		context.collections.productsRequestedPicking?.fetch(handlers),
	);
	settleUnanswered(list);
}
