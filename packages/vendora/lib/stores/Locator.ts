import context, { type Context } from "ambientbox";
import { Emitter } from "modelbase";
import { type Lifetime, toMilliseconds } from "stashbox";
import { hasBeenStarted } from "../core/device/application";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import { ECOMMERCE } from "../core/position/currentStore";
import type { Position } from "../core/position/Geolocation";
import { toLatLng } from "../core/records/GeoModel";
import { whenFetched } from "../core/records/whenFetched";
import type {
	EntryDetails,
	LocatorOptions,
	RetryOptions,
	StoreOutOptions,
} from "./locatorOptions";
import type Store from "./Store";
import type Stores from "./Stores";
import * as visit from "./visit";

declare module "ambientbox" {
	interface Context {
		/** Knows whether the customer is in one of the stores. */
		locator: Locator;
	}
}

/** Gets true when the visit has ended, and false after each try in which it hasn't. */
type LeaveCallback = (error: null, hasLeft: boolean) => void;

const LEAVE_DISTANCE_M = 300;
const NEXT_TRY_MS = 45_000;

const POSITION_OPTIONS: PositionOptions = {
	enableHighAccuracy: true,
	timeout: 30_000,
	maximumAge: 30_000,
};

/**
 * Knows in which store the customer is. A visit that begins with the store's code lasts for two
 * hours, and ends at once when the customer leaves. A visit that begins by the phone's position
 * lasts for a quarter of an hour, and then until the customer is far enough away. Raises
 * "in:locator" (store id, details of a new visit) and "out:locator" (store id).
 */
export default class Locator extends Emitter {
	static readonly ECOMMERCE = ECOMMERCE;
	static readonly IN_STORE_CLASS = "in-store";
	static readonly ENTERED_WITH_QRCODE = visit.WITH_QRCODE;
	static readonly ENTERED_WITH_GEOLOCATION = visit.WITH_GEOLOCATION;

	options: Required<Omit<LocatorOptions, "collection">>;
	collection: Stores | undefined;
	/** The store in which the customer is, or null outside of all stores. */
	storeId: string | null = null;
	/** Counts the visits, so that a request from an earlier one doesn't end the next. */
	#entries = 0;
	#searchTimer: ReturnType<typeof setTimeout> | undefined;
	#retryTimer: ReturnType<typeof setTimeout> | undefined;
	#endTimer: ReturnType<typeof setTimeout> | undefined;

	constructor({ collection, ...options }: LocatorOptions = {}) {
		super();
		this.options = {
			className: Locator.IN_STORE_CLASS,
			maxTimeHoursIntoStore: 2,
			maxTimeMinutesIntoStoreWithLoginGeolocation: 15,
			delayRetryEntered: 1000,
			...options,
		};
		this.setCollection(collection);
		const { pubsub } = context;
		this.listenTo(pubsub, "store:in", this.onStoreIn);
		this.listenTo(pubsub, "store:out", this.onStoreOut);
		this.listenTo(pubsub, "resume", this.onResume);
	}

	setCollection(stores?: Stores): this {
		if (!stores) return this;
		this.collection = stores;
		// A link can start a visit before the stores have come.
		this.listenTo(stores, "sync", () => {
			const kind = visit.readKind();
			if (kind && this.isInStore())
				visit.keepStore(this.#describeStore(), this.#getLifetime(kind));
		});
		return this;
	}

	/** After a restart, the name is known before the stores have come. */
	getStoreName(): string {
		if (!this.storeId) return "";
		return String(
			this.#find(this.storeId) ?? visit.readStoreName(this.storeId),
		);
	}

	isInStore(): boolean {
		return this.storeId !== null;
	}

	getStoreId(): string {
		return this.storeId ?? ECOMMERCE;
	}

	getInStoreCheckInType(): visit.Kind | undefined {
		return visit.readKind();
	}

	/** Continues the stored visit, or looks whether the customer is in a store. */
	retryEntered(...args: Optional<RetryOptions, () => void>): void {
		const [options = {}, done] = readOptional(args);
		const { delayRetryEntered } = this.options;
		const { delay = delayRetryEntered, force, silent = true } = options;
		if ((this.#searchTimer !== undefined && !force) || !hasBeenStarted()) {
			done();
			return;
		}
		clearTimeout(this.#searchTimer);
		this.#searchTimer = setTimeout(async () => {
			this.#searchTimer = undefined;
			const isRestored = await this.#restore(silent);
			if (!isRestored) await this.#detect();
			done();
		}, delay);
	}

	/** Ends the visit if the rules of this class allow it. If they don't, it tries again later. */
	storeOut(...args: Optional<StoreOutOptions, LeaveCallback>): void {
		const [options = {}, done] = readOptional(args);
		const tryLater = () => {
			clearTimeout(this.#retryTimer);
			const tryAgain = () => this.storeOut(options, done);
			this.#retryTimer = setTimeout(tryAgain, NEXT_TRY_MS);
		};
		this.#tryToLeave(options, tryLater).then((hasLeft) => done(null, hasLeft));
	}

	/** Starts a visit. Only with `force` does it replace a visit to another store. */
	storeIn(
		storeId: string | undefined,
		force: boolean | EntryDetails = false,
		details: EntryDetails = {},
	): this {
		if (typeof force === "object") return this.storeIn(storeId, false, force);
		const id = this.#resolve(storeId);
		if (!id || id === ECOMMERCE) return this;
		const isBack = id === this.storeId;
		if (isBack || force || !this.isInStore()) clearTimeout(this.#retryTimer);
		if (this.isInStore() && !force) return this;
		this.storeId = id;
		this.#entries += 1;
		const enteredAt = new Date();
		const kind = details.qrcode ? visit.WITH_QRCODE : visit.WITH_GEOLOCATION;
		const ttl = this.#getLifetime(kind);
		const store = this.#describeStore();
		visit.keep({ kind, enteredAt, storeId: id, store }, ttl);
		const exitAt = new Date(enteredAt.getTime() + toMilliseconds(ttl));
		this.#endInTime();
		this.#announce({ ...details, exitAt, ttl });
		return this;
	}

	/**
	 * A store's code ends the visit to another store, and replaces a visit by position.
	 * Reading the same code again changes nothing.
	 */
	onStoreIn(storeId?: string, details?: EntryDetails): void {
		const isSameStore = this.#resolve(storeId) === this.storeId;
		const isKnown = isSameStore && visit.readKind() === visit.WITH_QRCODE;
		this.storeIn(storeId, details?.qrcode === true && !isKnown, details);
	}

	/** Leaving the area of another store ends no visit. */
	onStoreOut(storeId?: string): void {
		const id = this.#resolve(storeId);
		if (id && this.storeId && id !== this.storeId) return;
		clearTimeout(this.#retryTimer);
		this.storeOut({ storeId: id });
	}

	onResume(): void {
		this.retryEntered({ silent: false });
	}

	/** The boot step that creates the locator. */
	static middleware(options?: LocatorOptions) {
		return (context: Context, next: () => void) => {
			context.locator = new Locator(options);
			next();
		};
	}

	/** Returns the id of a store. Store areas and links can name the store by its code instead. */
	#resolve(storeId: string | undefined): string | undefined {
		const store = this.#find(storeId);
		return store ? String(store.id) : storeId;
	}

	#find(storeId: string | null | undefined): Store | undefined {
		if (!storeId) return undefined;
		const { collection } = this;
		return collection?.get(storeId) ?? collection?.findWhere({ code: storeId });
	}

	#describeStore() {
		const takesRequests = this.#find(this.storeId)?.enabledForRFID() ?? true;
		return { name: this.getStoreName(), takesRequests };
	}

	#getLifetime(kind: visit.Kind): Lifetime {
		const { options } = this;
		if (kind === visit.WITH_QRCODE)
			return { hours: options.maxTimeHoursIntoStore };
		return { minutes: options.maxTimeMinutesIntoStoreWithLoginGeolocation };
	}

	/** Ends a visit by code when its time is over, also while the app is open. */
	#endInTime(): void {
		clearTimeout(this.#endTimer);
		const enteredAt = visit.readEntryTime();
		if (!enteredAt || visit.readKind() !== visit.WITH_QRCODE) return;
		const lifetime = toMilliseconds(this.#getLifetime(visit.WITH_QRCODE));
		const restMs = enteredAt.getTime() + lifetime - Date.now();
		this.#endTimer = setTimeout(() => this.storeOut(), restMs);
	}

	/** Marks the document and raises "in:locator". */
	#announce(details?: EntryDetails): void {
		const { storeId, options } = this;
		requestAnimationFrame(() => {
			document.documentElement.classList.add(options.className);
			this.trigger("in:locator", storeId, ...(details ? [details] : []));
		});
	}

	async #tryToLeave(
		{ storeId, force, silent }: StoreOutOptions,
		tryLater: () => void,
	): Promise<boolean> {
		if (force || visit.readKind() !== visit.WITH_GEOLOCATION)
			return this.#leave(silent);
		if (visit.readEntryTime()) {
			tryLater();
			return false;
		}
		if (storeId === ECOMMERCE || !this.isInStore()) return false;
		const entry = this.#entries;
		const position = await this.#locate();
		if (entry !== this.#entries) return false;
		const store = this.#find(storeId);
		const isAway =
			position &&
			(!store || measureMetres(store, position) >= LEAVE_DISTANCE_M);
		if (isAway) return this.#leave(silent);
		tryLater();
		return false;
	}

	/** Ends the visit in the next frame. */
	async #leave(silent = false): Promise<boolean> {
		if (!this.isInStore()) return false;
		clearTimeout(this.#retryTimer);
		clearTimeout(this.#endTimer);
		const entry = this.#entries;
		await new Promise(requestAnimationFrame);
		if (!this.isInStore() || entry !== this.#entries) return false;
		visit.forget();
		const { storeId } = this;
		this.storeId = null;
		document.documentElement.classList.remove(this.options.className);
		if (!silent) this.trigger("out:locator", storeId);
		return true;
	}

	/** Continues the stored visit, and returns whether there was one. */
	async #restore(silent: boolean): Promise<boolean> {
		const storeId = visit.readStoreId();
		if (storeId && visit.readEntryTime()) {
			this.storeId = storeId;
			this.#endInTime();
			this.#announce();
			return true;
		}
		// The old visit has to end before the app looks for another store.
		await new Promise<void>((resolve) =>
			this.storeOut({ silent }, () => resolve()),
		);
		return false;
	}

	/**
	 * Looks for a store at the phone's position. A visit that starts meanwhile, by a store's
	 * code, stays.
	 */
	async #detect(): Promise<void> {
		const position = await this.#locate();
		if (!position || this.isInStore()) return;
		const store = this.collection?.insideTheStore(position);
		if (store?.enabledForRFID()) this.storeIn(String(store.id));
		else this.storeOut();
	}

	/**
	 * Returns the phone's position, or undefined when the phone doesn't know it. It also waits for
	 * the stores, which can come later than the position or not at all.
	 */
	async #locate(): Promise<Position | undefined> {
		const stores = new Promise<void>((resolve) =>
			whenFetched(this.collection, () => resolve()),
		);
		const position = await context.geolocation
			.getCurrentPosition({ ...POSITION_OPTIONS })
			.catch(() => undefined);
		if (position) await stores;
		return position;
	}
}

function measureMetres(store: Store, position: Position): number {
	const options = { cache: false };
	const kilometres = store.getDistanceFromLatLng(toLatLng(position), options);
	return Math.round(kilometres * 100_000) / 100;
}
