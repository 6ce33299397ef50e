import context from "ambientbox";
import { debounceTrailing } from "paneworks";
import { CoreModel, type Optional, utils } from "vendora";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";
import { l } from "../core/texts";
import { storeUrl } from "../core/urls";

interface RequestOptions {
	/** Whether the number isn't announced on the bus. */
	silent?: boolean;
}

type Done = (error: unknown, pickingId?: string) => void;
type Sync = CoreModel["sync"];
type SyncOptions = NonNullable<Parameters<Sync>[2]>;

/**
 * The app can ask for the number a moment before the locator knows the store. Then it asks
 * again after this time.
 */
const SECOND_TRY_MS = 100;
const REQUEST_WAIT_MS = 50;
const NETWORK = "picking-id";

/** The customer's number of the day in a store. The staff call the customer by it. */
export default class PickingId extends CoreModel<{ pickingId?: string }> {
	/** Counts how often the request has waited for the store: 0 or 1. */
	iTrySync = 0;
	readonly #requestLater = debounceTrailing(
		(options: RequestOptions, done: Done) => this.#request(options, done),
		REQUEST_WAIT_MS,
	);

	override get idAttribute(): string {
		return "pickingId";
	}

	override url(): string {
		return storeUrl("/picking/id");
	}

	/** Whether it is a number of today, for the current store. */
	isOfToday(): boolean {
		const storeId = getStoreId();
		const { pickingId } = this.attributes;
		if (!storeId || !pickingId) return false;
		return kept.pickingId(storeId).get() === pickingId;
	}

	/** As "2025-03-03-S1-17". */
	getDeviceToken(): string | null {
		const storeId = getStoreId();
		const { pickingId } = this.attributes;
		if (!storeId || !pickingId) return null;
		return [utils.dayjs().format("YYYY-MM-DD"), storeId, pickingId].join("-");
	}

	/**
	 * Gets the number for the current store. Of several calls within 50 ms only the last one
	 * is answered. Raises "storepicking:pickingId" (record, number) on the bus.
	 */
	request(...args: Optional<RequestOptions, Done>): void {
		const [options = {}, done] = utils.readOptional(args);
		this.#requestLater(options, done);
	}

	/** Calls back once there is a number of today, also when another call has asked for it. */
	whenValid(done: (failure?: unknown) => void): void {
		if (this.isOfToday()) {
			done();
			return;
		}
		const end = (failure?: unknown) => {
			this.off("sync", succeed).off("error", fail);
			done(failure);
		};
		const succeed = () => end();
		const fail = (_record: unknown, failure: unknown) => {
			if (!utils.isCancelled(failure)) end(failure);
		};
		this.on("sync", succeed).on("error", fail);
		this.request();
	}

	/** Asks the store once a day, and keeps the number on the device. Later calls get that number. */
	override sync(
		method: Parameters<Sync>[0],
		record: this,
		options: SyncOptions = {},
	): JQueryXHR {
		const storeId = getStoreId();
		if (!storeId) {
			this.#waitForStore(() => this.sync(method, record, options), options);
			return undefined as never;
		}
		this.iTrySync = 0;
		const number = kept.pickingId(storeId);
		const pickingId = number.get();
		if (typeof pickingId === "string" && pickingId) {
			options.success?.({ pickingId });
			return undefined as never;
		}
		return super.sync("create", record, {
			...options,
			success: (answer) => {
				const given = Object(answer).pickingId;
				if (given) {
					number.set(String(given));
					options.success?.({ pickingId: String(given) });
				} else options.error?.(toFailure());
			},
		});
	}

	#request({ silent = false }: RequestOptions, done: Done): void {
		context.network?.close(NETWORK);
		this.clear({ silent: true });
		this.save(null, {
			network: NETWORK,
			success: () => {
				const { pickingId } = this.attributes;
				if (!silent)
					context.pubsub.trigger("storepicking:pickingId", this, pickingId);
				done(null, pickingId);
			},
			error: (_record, failure) => done(failure),
		});
	}

	#waitForStore(tryAgain: () => void, options: SyncOptions): void {
		if (this.iTrySync === 0) {
			this.iTrySync = 1;
			setTimeout(tryAgain, SECOND_TRY_MS);
			return;
		}
		this.iTrySync = 0;
		options.error?.(toFailure());
	}
}

function toFailure(): Error & { status?: number } {
	return new Error(l("PICKING_ID->ERROR_STORE_ID"));
}
