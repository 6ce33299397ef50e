import context from "ambientbox";
import { debounceTrailing } from "paneworks";
import { CoreModel, utils } from "vendora";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";
import { l } from "../core/texts";
import { storeUrl } from "../core/urls";

interface RequestOptions {
	/** Whether nobody else hears of the number. */
	silent?: boolean;
}

type Done = (error: unknown, pickingId?: string) => void;
type Sync = CoreModel["sync"];
type SyncOptions = NonNullable<Parameters<Sync>[2]>;

/** Who is let in by a fence may have the number asked for before she is there. */
const SECOND_TRY_MS = 100;
const REQUEST_WAIT_MS = 50;
const NETWORK = "picking-id";

/** The customer's number of the day, by which the staff of a store call her. */
export default class PickingId extends CoreModel<{ pickingId?: string }> {
	/** How often a request has waited for a store. */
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

	/** Whether it is the number of this store, and of today. */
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
	 * Gets the number of the store in which the customer is. Of several calls at once the
	 * last one is answered. Raises "storepicking:pickingId" (record, number) on the bus.
	 */
	request(options: RequestOptions | Done = {}, done: Done = () => {}): void {
		if (typeof options === "function") this.#requestLater({}, options);
		else this.#requestLater(options, done);
	}

	/** Calls back once she has the number of today, whoever's request brings it. */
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
			if (!utils.isCalledOff(failure)) end(failure);
		};
		this.on("sync", succeed).on("error", fail);
		this.request();
	}

	/** The store is asked once a day; then the device knows the number. */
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

	/** The number of another store is of no use any more. */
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
