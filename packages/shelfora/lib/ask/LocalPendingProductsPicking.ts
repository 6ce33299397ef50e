import { type Optional, Product, utils } from "vendora";
import { l } from "../core/texts";
import { askStaff } from "./askStaff";
import DayList from "./DayList";
import {
	describeProduct,
	describeSize,
	type PendingAttributes,
} from "./describeProduct";
import LocalPendingProductPicking, {
	store,
} from "./LocalPendingProductPicking";
import LocalProductsRequestedPicking from "./LocalProductsRequestedPicking";
import { lookUpSize } from "./lookUpSize";

type Done = (error?: unknown, record?: LocalPendingProductPicking) => void;

interface AddOptions {
	/** Whether the product is loaded by its SKU. */
	loadModel?: boolean;
	/** The product on the screen. Its fields are used when the connection fails. */
	shown?: Product;
}

/**
 * The sizes that wait until the customer requests all of them at once. Raises "requested"
 * when the request was sent.
 */
export default class LocalPendingProductsPicking extends DayList<LocalPendingProductPicking> {
	declare localProductsRequestedPicking: LocalProductsRequestedPicking;
	#sending: Promise<void> | undefined;

	override get model() {
		return LocalPendingProductPicking;
	}

	override get store() {
		return store;
	}

	override initialize(): void {
		this.localProductsRequestedPicking = new LocalProductsRequestedPicking();
	}

	override onFetch(): void {
		this.localProductsRequestedPicking.fetch();
	}

	addProductFromSKU(sku: string, done?: Done): void {
		this.addProduct({ sku }, { loadModel: true }, done);
	}

	/**
	 * Adds a size to the list. If the size is in the list already, its fields are updated when the
	 * product can be loaded.
	 */
	addProduct(
		product: Product | PendingAttributes,
		...args: Optional<AddOptions, Done>
	): void {
		const [{ loadModel, shown } = {}, done] = utils.readOptional(args);
		const isProduct = product instanceof Product;
		const fields = isProduct ? describeProduct(product) : product;
		const { sku } = fields;
		if (!sku) {
			done(new Error(l("LOCAL_PENDING_PRODUCTS_PICKING->ERROR_ADD_PRODUCT")));
			return;
		}
		// After this the list is complete, because the device's storage answers at once.
		if (this.length === 0 || this.isExpired()) this.fetch();
		this.localProductsRequestedPicking.checkProduct(sku, (_error, isAsked) => {
			const key =
				"LOCAL_PENDING_PRODUCTS_PICKING->DUPLICATE_REQUEST_FOR_PRODUCT";
			if (isAsked) done(new Error(l(key)));
			else if (isProduct || !loadModel) this.#keep(fields, done);
			else
				lookUpSize(sku, (error, found) => {
					const waiting = this.get(sku);
					if (found) this.#keep(found, done);
					else if (waiting) this.#keep({ ...waiting.attributes, sku }, done);
					else if (error?.cause && shown?.getSizeVariant(sku))
						this.#keep(describeSize(shown, sku), done);
					else done(error);
				});
		});
	}

	/**
	 * Deletes all records. If the products were requested, it adds them to the list of today's
	 * requests first.
	 */
	override clear(isRequested = false): this {
		if (isRequested) this.moveToRequested(this.pluck("sku"));
		return super.clear();
	}

	moveToRequested(skus: string[]): void {
		for (const sku of skus) {
			this.localProductsRequestedPicking.addProduct(sku);
			this.get(sku)?.destroy();
		}
	}

	/** Sends the whole list as one request. A second call meanwhile gets the answer of the first. */
	createRequest(done: (error?: unknown) => void = () => {}): void {
		this.#sending ??= askStaff(this).finally(() => {
			this.#sending = undefined;
		});
		this.#sending.then(() => done(), done);
	}

	/** Stores a size. If the size was in the list already, "add" is raised for it again. */
	#keep(fields: PendingAttributes, done: Done): void {
		const waiting = this.get(fields.sku);
		const record = waiting?.set(fields) ?? this.add(fields);
		waiting?.trigger("add", waiting, this, {});
		record.save(null, {
			success: () => done(null, record),
			error: (_record, failure) => done(failure),
		});
	}
}
