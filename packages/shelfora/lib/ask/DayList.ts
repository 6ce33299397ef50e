import { type Backbone, Collection, type Model } from "modelbase";
import type { utils } from "vendora";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";

type RecordStore = InstanceType<typeof utils.RecordStore>;
type FetchOptions = Omit<Backbone.CollectionFetchOptions, "success"> & {
	success?: (...answer: unknown[]) => void;
};

/**
 * A list that the device keeps for one store and one day. It empties itself when it is
 * read in another store, outside of any, or on another day.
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

	/** What belongs to a read, before the caller hears of it. */
	onFetch(): void {}

	/** Whether another store or another day has begun since the list was read. */
	isExpired(): boolean {
		const storeId = getStoreId();
		return !storeId || kept.storeOf(this.store.name).get() !== storeId;
	}

	checkCollectionIsExpire(): this {
		if (this.isExpired()) this.clear();
		return this.setExpireCollection();
	}

	/** It belongs to the store where the customer is now. */
	setExpireCollection(): this {
		const storeId = getStoreId();
		const mark = kept.storeOf(this.store.name);
		if (storeId) mark.set(storeId);
		else mark.forget();
		return this;
	}

	/** Also on the device. */
	clear(): this {
		for (const record of [...this.models]) record.destroy();
		return this;
	}
}
