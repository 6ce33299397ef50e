import { type Backbone, Collection, type Model } from "modelbase";
import type { utils } from "vendora";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";

type RecordStore = InstanceType<typeof utils.RecordStore>;
type FetchOptions = Omit<Backbone.CollectionFetchOptions, "success"> & {
	success?: (...answer: unknown[]) => void;
};

/**
 * A list that the device keeps for one store and one day. `fetch` empties it when the customer
 * is in another store or in none, or when another day has begun.
 */
export default abstract class DayList<
	Item extends Model,
> extends Collection<Item> {
	abstract get store(): RecordStore;

	override sync(...request: Parameters<RecordStore["sync"]>): JQueryXHR {
		return this.store.sync(...request);
	}

	override fetch(options: FetchOptions = {}): JQueryXHR {
		return super.fetch({
			...options,
			success: (...answer: unknown[]) => {
				this.checkCollectionIsExpire();
				this.onFetch();
				options.success?.(...answer);
			},
		});
	}

	/** Runs after each read, before the caller's `success`. */
	onFetch(): void {}

	/** Whether the list was last read in another store, in none, or on another day. */
	isExpired(): boolean {
		const storeId = getStoreId();
		return !storeId || kept.storeOf(this.store.name).get() !== storeId;
	}

	checkCollectionIsExpire(): this {
		if (this.isExpired()) this.clear();
		return this.setExpireCollection();
	}

	/** From now on the list belongs to the current store, until the end of the day. */
	setExpireCollection(): this {
		const storeId = getStoreId();
		const mark = kept.storeOf(this.store.name);
		if (storeId) mark.set(storeId);
		else mark.forget();
		return this;
	}

	/** Deletes all records, also on the device. */
	clear(): this {
		for (const record of [...this.models]) record.destroy();
		return this;
	}
}
