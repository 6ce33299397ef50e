import context from "ambientbox";
import type { DatabaseReference, DataSnapshot, Query } from "firebase/database";
import { type Backbone, Collection, type Model } from "modelbase";
import type { ChildEvent, FirebaseClient } from "./client/FirebaseClient";
import { requireClient } from "./client/openClient";
import type { Attributes, LiveOptions, Releasable } from "./FirebaseModel";
import type { AnswerError } from "./utils/AnswerError";
import { Listening } from "./utils/Listening";
import { ListFiller } from "./utils/ListFiller";

type Order = "asc" | "desc";

export interface ListFetchOptions extends Backbone.CollectionFetchOptions {
	/** Replaces the list's own `query`. */
	query?: Query;
	/** The size of the first page. By default all children are read. */
	pageSize?: number | string;
	/** The order of the keys. */
	order?: Order;
}

type LoadMoreCallback = (
	error: unknown,
	moreToLoad?: boolean,
	added?: number,
	previousCount?: number,
) => void;

interface Place {
	/** The query to listen to. By default it is the list's own `query`. */
	findQuery?: (client: FirebaseClient) => Query;
	/** The position at which the items of a descending list are added. */
	position?: number;
}

/**
 * A list of the children of one place in the live database. From its fetch until it is released it
 * takes over all changes there, at most once a frame.
 */
export default class FirebaseCollection<
	TModel extends Model = Model,
	Params extends object = Attributes,
> extends Collection<TModel> {
	static readonly ASC = "asc";
	static readonly DESC = "desc";

	declare firebase: FirebaseClient | undefined;
	declare params: Params;
	declare stamps: { created: boolean; modified: boolean };
	declare db_ref: Query | undefined;
	declare fetched: boolean;
	declare moreToLoad: boolean;
	/** The options of the last fetch. `loadMore` uses them for the next page. */
	declare lastQueryParams: ListFetchOptions;
	declare listening: Listening | undefined;

	constructor(models?: (TModel | Attributes)[], options?: LiveOptions<Params>) {
		super(models, options);
	}

	/** Called by the library's constructor before it does anything else. */
	override preinitialize(
		_models?: unknown,
		options: LiveOptions<Params> = {},
	): void {
		const { firebase, params, created = true, modified = true } = options;
		this.firebase = firebase ?? context.firebase;
		this.params = params ?? ({} as Params);
		this.stamps = { created, modified };
		this.fetched = false;
		this.moreToLoad = true;
		this.lastQueryParams = {};
	}

	getReference(): DatabaseReference {
		return requireClient(this.firebase).reference(this.url());
	}

	/** The query of a fetch. A subclass can choose another order, or only some of the children. */
	query(): Query {
		return this.getReference();
	}

	override fetch(options: ListFetchOptions = {}): JQueryXHR {
		const { order = FirebaseCollection.ASC, bind = true } = options;
		const size = Number.parseInt(`${options.pageSize}`, 10);
		this.moreToLoad = true;
		const findQuery = (client: FirebaseClient) => {
			const query = options.query ?? this.query();
			this.lastQueryParams = { query, pageSize: size, order, bind };
			return size > 0 ? client.page(query, { order, size }) : query;
		};
		this.bindFirebase({ parse: true, ...options, order }, { findQuery });
		// The published types promise a request, but here there is none to abort.
		return undefined as never;
	}

	/**
	 * Adds the next page after a fetch with a page size. Calls back with whether there may be
	 * more.
	 */
	loadMore(
		options: ListFetchOptions | LoadMoreCallback,
		done: LoadMoreCallback = () => {},
	): this {
		if (typeof options === "function") return this.loadMore({}, options);
		const { length: count, lastQueryParams: last } = this;
		const { query, order = FirebaseCollection.ASC } = last;
		const size = Number(last.pageSize);
		if (!this.fetched || !this.moreToLoad || !query || !(size > 0)) {
			setTimeout(() => done(null, false, 0));
			return this;
		}
		// The page begins with the last item of the list, which is read once more and doesn't count.
		const page = count
			? { order, size: size + 1, from: `${this.at(count - 1).id}` }
			: { order, size };
		this.bindFirebase(
			{
				parse: true,
				remove: false,
				bind: last.bind,
				...options,
				order,
				success: (...answer) => {
					const added = this.length - count;
					// After another fetch this answer no longer says whether there is more.
					if (this.lastQueryParams === last) this.moreToLoad = added >= size;
					options.success?.apply(options.context, answer);
					done(null, this.moreToLoad, added, count);
				},
				error: (...failure) => {
					options.error?.apply(options.context, failure);
					done(failure[1]);
				},
			},
			{ findQuery: (client) => client.page(query, page), position: count },
		);
		return this;
	}

	/**
	 * Stops following the list. With `releaseItems` the items that belong to this list also stop
	 * following the database.
	 */
	releaseFirebase(releaseItems = false): this {
		this.listening?.release();
		if (releaseItems)
			for (const item of this.models as (TModel & Releasable)[])
				if (item.collection === this) item.releaseFirebase?.();
		return this;
	}

	/** Reads the children, and then follows them unless `bind` is false. */
	bindFirebase(options: ListFetchOptions = {}, place: Place = {}): void {
		const { bind, timeout } = options;
		const { findQuery = () => this.query(), position = 0 } = place;
		const filler = new ListFiller(this, options, position);
		const onRead = (_error: unknown, value?: DataSnapshot) => {
			if (!value) return;
			this.fetched = true;
			filler.fill(value);
		};
		const listener = {
			bind,
			timeout,
			findPlace: findQuery,
			onRead,
			onLateValue: (value: DataSnapshot) => {
				onRead(null, value);
				this.trigger("sync", this, value, options);
			},
			// A listener that hears of one child can release the list before the next one.
			onChildren: (events: ChildEvent[]) => {
				const { listening } = this;
				for (const event of events)
					if (!listening?.isOver) filler.applyChange(event);
			},
		};
		Listening.start(this, listener, (error, value) =>
			this.#answer(options, error, value),
		);
	}

	get fetching(): boolean {
		return Boolean(this.listening?.isReading);
	}

	isFetched(): boolean {
		return this.fetched;
	}

	isFetching(): boolean {
		return this.fetching;
	}

	/**
	 * Writes a new item, by default with a new key. A list that follows the database gets the item
	 * from there. Returns false when the item isn't valid.
	 */
	override create(
		attributes: Attributes = {},
		options: Backbone.ModelSaveOptions = {},
	): TModel {
		const { idAttribute } = this.model.prototype;
		const id = attributes[idAttribute] ?? this.createNewKey();
		const item: TModel = Reflect.construct(this.model, [
			{ ...attributes, [idAttribute]: id },
			{ firebase: this.firebase, ...this.stamps, ...options, collection: this },
		]);
		// The published types don't allow the result false, which means that the item isn't valid.
		if (!item.save(null, { ...options })) return false as never;
		if (!this.fetched) this.add(item);
		return item;
	}

	/** Gives a key that no other item of the list has. Writes nothing. */
	createNewKey(): string {
		return requireClient(this.firebase).createKey(this.getReference());
	}

	/** The copy doesn't follow the database until it is fetched. */
	override clone(): this {
		const { firebase, params, fetched, lastQueryParams, moreToLoad } = this;
		const copy = Reflect.construct(this.constructor, [
			this.models,
			{ firebase, params, comparator: this.comparator },
		]);
		return Object.assign(copy, { fetched, lastQueryParams, moreToLoad });
	}

	#answer(
		options: ListFetchOptions,
		error: AnswerError | null,
		value?: DataSnapshot,
	): void {
		const handler = error ? options.error : options.success;
		const answer = error ?? value;
		handler?.call(options.context, this, answer, options);
		this.trigger(error ? "error" : "sync", this, answer, options);
	}
}
