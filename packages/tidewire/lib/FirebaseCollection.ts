import context from "ambientbox";
import type { DatabaseReference, DataSnapshot, Query } from "firebase/database";
import { type Backbone, Collection, type Model } from "modelbase";
import type { ChildEvent, FirebaseClient } from "./client/FirebaseClient";
import { requireClient } from "./client/openClient";
import type { Attributes, LiveOptions, Releasable } from "./FirebaseModel";
import type { AnswerError } from "./utils/AnswerError";
import { Intake } from "./utils/Intake";
import { Listening } from "./utils/Listening";

type Order = "asc" | "desc";

export interface ListFetchOptions extends Backbone.CollectionFetchOptions {
	/** In place of what the list's own `query` gives. */
	query?: Query;
	/** How many children to begin with: all of them by default. */
	pageSize?: number | string;
	/** By their keys. */
	order?: Order;
}

type LoadMoreCallback = (
	error: unknown,
	moreToLoad?: boolean,
	added?: number,
	previousCount?: number,
) => void;

interface Place {
	/** What to listen to; the list's own `query` by default. */
	findQuery?: (client: FirebaseClient) => Query;
	/** Where the items of a descending list go. */
	position?: number;
}

/**
 * The children of one place in the live database. The list follows every change there
 * from its fetch until it is released, and takes the news in once a frame.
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
	/** What the next page continues from. */
	declare lastQueryParams: ListFetchOptions;
	declare listening: Listening | undefined;

	constructor(models?: (TModel | Attributes)[], options?: LiveOptions<Params>) {
		super(models, options);
	}

	/** Runs before the library's constructor does anything with the list. */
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

	/** What a fetch asks for. A subclass may want another order, or not all children. */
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
		// There is no request that anybody could end.
		return undefined as never;
	}

	/** Adds the next page of a fetch with a page size, and tells whether there may be more. */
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
		// The page begins with the last item held, which doesn't count.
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
					// A fetch that came between has begun anew.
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

	/** Stops following the list, and with `releaseItems` also the items that are its own. */
	releaseFirebase(releaseItems = false): this {
		this.listening?.release();
		if (releaseItems)
			for (const item of this.models as (TModel & Releasable)[])
				if (item.collection === this) item.releaseFirebase?.();
		return this;
	}

	/** Reads what is there, and then follows it unless told otherwise. */
	bindFirebase(options: ListFetchOptions = {}, place: Place = {}): void {
		const { bind, timeout } = options;
		const { findQuery = () => this.query(), position = 0 } = place;
		const intake = new Intake(this, options, position);
		const onRead = (_error: unknown, value?: DataSnapshot) => {
			if (!value) return;
			this.fetched = true;
			intake.takeValue(value);
		};
		const hearer = {
			bind,
			timeout,
			findPlace: findQuery,
			onRead,
			onLateValue: (value: DataSnapshot) => {
				onRead(null, value);
				this.trigger("sync", this, value, options);
			},
			// Whoever hears of one child may release the list before the next.
			onChildren: (events: ChildEvent[]) => {
				const { listening } = this;
				for (const event of events)
					if (!listening?.isOver) intake.takeNews(event);
			},
		};
		Listening.start(this, hearer, (error, value) =>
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
	 * Writes a new item, by default under a new key. A list that follows the database
	 * gets the item from there. Gives false when the item isn't valid.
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
		// The published types of the library know nothing of items that aren't valid.
		if (!item.save(null, { ...options })) return false as never;
		if (!this.fetched) this.add(item);
		return item;
	}

	/** A key that is unique under the list's address. Nothing is written. */
	createNewKey(): string {
		return requireClient(this.firebase).createKey(this.getReference());
	}

	/** The copy follows nothing until it is fetched. */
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
