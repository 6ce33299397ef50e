import context from "ambientbox";
import { create } from "classbin";
import { CoreCollection, utils } from "vendora";
import { getPickingId, getStoreId, getStoreName } from "../core/currentVisit";
import { storeUrl } from "../core/urls";
import ProductRequestedPicking, {
	type RequestedAttributes,
} from "./ProductRequestedPicking";

type FetchOptions = NonNullable<Parameters<CoreCollection["fetch"]>[0]>;
type Answer = { items?: unknown } | unknown[] | null | undefined;

const {
	STATUS_REQUEST_OPEN: OPEN,
	STATUS_REQUEST_OK: OK,
	STATUS_REQUEST_FAIL: FAIL,
	STATUS_REQUEST_CANCELLED: CANCELLED,
	STATUS_REQUEST_DELIVERED: DELIVERED,
} = ProductRequestedPicking;

/** A product has an outcome when both its request and the product itself are in one of these states. */
interface Outcome {
	requests: string[];
	/** The states of the product. If this is missing, every state counts. */
	products?: number[];
}

const outcomes = {
	pending: { requests: [OPEN] },
	done: { requests: [OK], products: [6, 9] },
	fail: { requests: [OK, FAIL, CANCELLED], products: [3, 4, 5, 7] },
	delivered: { requests: [DELIVERED], products: [8] },
	doneAndDelivered: { requests: [OK, DELIVERED], products: [6, 8, 9] },
} satisfies Record<string, Outcome>;

/** The products that the customer has requested today in the current store. */
export default class ProductsRequestedPicking extends CoreCollection<ProductRequestedPicking> {
	override get model() {
		return ProductRequestedPicking;
	}

	override initialize(): void {
		this.on("change:request_status", reportEnd);
	}

	override url(): string {
		return storeUrl(utils.path`/picking/${getPickingId()}`);
	}

	/**
	 * Outside of a store, or when the customer has no number there, it succeeds at once, and the
	 * list stays as it is.
	 */
	override fetch(options: FetchOptions = {}): JQueryXHR {
		if (getStoreId() && getPickingId())
			return super.fetch({ network: "requested-picking", ...options });
		options.success?.call(options.context, this, undefined, options);
		return undefined as never;
	}

	/** When a size was requested twice, only the latest request counts. */
	override parse(answer: Answer): RequestedAttributes[] {
		super.parse(answer);
		const list = Array.isArray(answer) ? answer : answer?.items;
		const latest = new Map<string, RequestedAttributes>();
		for (const item of utils.readRecords<RequestedAttributes>(list)) {
			const known = latest.get(item.sku);
			if (item.sku && (!known || isLater(item, known)))
				latest.set(item.sku, item);
		}
		return [...latest.values()];
	}

	/** The highest request id comes first, among ids of the same length. */
	override comparator(product: ProductRequestedPicking): string {
		const id = product.get("request_id");
		const units = typeof id === "string" ? id.split("") : [];
		return String.fromCharCode(
			...units.map((unit) => 0xffff - unit.charCodeAt(0)),
		);
	}

	countRequestPending(): number {
		return this.#find(outcomes.pending).length;
	}

	countProductsDelivered(): number {
		return this.#find(outcomes.delivered).length;
	}

	countProductsDoneAndDelivered(): number {
		return this.#find(outcomes.doneAndDelivered).length;
	}

	countProductsDone(): number {
		return this.#find(outcomes.done).length;
	}

	countProductsFail(): number {
		return this.#find(outcomes.fail).length;
	}

	getProductsDelivered() {
		return toProducts(this.#find(outcomes.delivered));
	}

	/** Misspelt on purpose: it is called by this name. */
	getProductsDoneAndDeliverd() {
		return toProducts(this.#find(outcomes.doneAndDelivered));
	}

	getProductsDone() {
		return toProducts(this.#find(outcomes.done));
	}

	getProductsPending() {
		return toProducts(this.#find(outcomes.pending));
	}

	getProductsFail() {
		return toProducts(this.#find(outcomes.fail));
	}

	#find({ requests, products }: Outcome): ProductRequestedPicking[] {
		return this.filter(({ attributes: { request_status, status } }) => {
			const matches = !products || products.includes(Number(status));
			return matches && requests.includes(request_status ?? "");
		});
	}
}

function toProducts(requested: ProductRequestedPicking[]) {
	return create(
		"Products",
		requested.map((product) => ({ sku: product.get("sku") })),
	);
}

function isLater(item: RequestedAttributes, known: RequestedAttributes) {
	const ids = [item, known].map(({ request_id }) => String(request_id ?? ""));
	const [id = "", knownId = ""] = ids;
	return id.localeCompare(knownId, "en", { numeric: true }) > 0;
}

/** Tells the analysts once that the staff have finished with a product. */
function reportEnd(product: ProductRequestedPicking, state: unknown): void {
	if (state !== OK && state !== FAIL) return;
	const data = { storeName: getStoreName(), sku: product.get("sku") ?? "" };
	context.pubsub.trigger("analytics", "picking_request_complete", data);
}
