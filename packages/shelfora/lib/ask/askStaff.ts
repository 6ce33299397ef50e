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
const MAX_READS = 3;
const NEXT_READ_MS = 2000;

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
		const isFinal = isRefused(failure);
		await lookForRequest(list, isFinal ? 1 : MAX_READS).catch(() => {});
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
 * Whether the store has refused the request. After any other failure, the store may have it.
 * It may even have it after a refusal: a bad connection can send a request twice, and the
 * store refuses the second one.
 */
function isRefused(failure: unknown): boolean {
	return ["refused", "gone"].includes(utils.judge(failure));
}

function findUnasked(list: List, skus: string[]): string[] {
	const { localProductsRequestedPicking: asked } = list;
	return skus.filter((sku) => !asked.has(sku));
}

/**
 * Reads the store's list up to this many times, because the store can still be working on a
 * request that the gateway has given up.
 */
async function lookForRequest(list: List, reads: number): Promise<void> {
	for (let read = 1; ; read++) {
		await readStoresList(list);
		if (read === reads || !kept.unansweredRequest.get()) return;
		await utils.pause(NEXT_READ_MS);
	}
}

async function readStoresList(list: List): Promise<void> {
	await utils.request((handlers) =>
		context.collections.productsRequestedPicking?.fetch(handlers),
	);
	resolveUnanswered(list);
}
