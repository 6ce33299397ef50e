import { Model } from "modelbase";
import { utils } from "vendora";
import DayList from "./DayList";

type Done<Result> = (error: unknown, result?: Result) => void;

const store = new utils.RecordStore("storepicking:prp");

class AskedProduct extends Model<{ sku: string }> {
	override get idAttribute(): string {
		return "sku";
	}

	override sync(...request: Parameters<typeof store.sync>): JQueryXHR {
		return store.sync(...request);
	}
}

/** The sizes that were requested today. A size in this list isn't requested again. */
export default class LocalProductsRequestedPicking extends DayList<AskedProduct> {
	override get model() {
		return AskedProduct;
	}

	override get store() {
		return store;
	}

	addProduct(sku: string, done: Done<AskedProduct> = () => {}): void {
		this.#readIfEmpty();
		this.add({ sku }).save(null, {
			success: (record: AskedProduct) => done(null, record),
			error: (_record: unknown, failure: unknown) => done(failure),
		});
	}

	checkProduct(sku: string, done: (error: null, isThere: boolean) => void) {
		this.#readIfEmpty();
		done(null, this.has(sku));
	}

	/** After this the list is complete, because the device's storage answers at once. */
	#readIfEmpty(): void {
		if (this.length === 0 || this.isExpired()) this.fetch();
	}
}
