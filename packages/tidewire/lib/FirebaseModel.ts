import context from "ambientbox";
import type { DatabaseReference, DataSnapshot } from "firebase/database";
import {
	type Backbone,
	type Collection,
	Model,
	type ModelArguments,
	readAnswer,
} from "modelbase";
import type { ChildEvent, FirebaseClient } from "./client/FirebaseClient";
import { requireClient } from "./client/openClient";
import { type Callback, Listening } from "./utils/Listening";
import sync, { type SyncOptions } from "./utils/sync";

export type Attributes = Backbone.ObjectHash;

export interface LiveOptions<Params extends object = Attributes> {
	/** The client for this record. By default it is the client of the app. */
	firebase?: FirebaseClient;
	/** The values from which a subclass builds its address. */
	params?: Params;
	/** Whether a write sets the fields of these names to the time of the server. */
	created?: boolean;
	modified?: boolean;
}

declare global {
	interface JQueryAjaxSettings {
		/**
		 * Whether a record or list of the live database is followed after it was read. True by
		 * default.
		 */
		bind?: boolean;
		/**
		 * Whether this write sets these fields to the time of the server, whatever the record's own
		 * options say.
		 */
		created?: boolean;
		modified?: boolean;
	}
}

/** A record or list that can stop following the live database. */
export interface Releasable {
	releaseFirebase?(): unknown;
}

/**
 * A record of the live database. From its fetch until it is released it takes over all changes
 * there, at most once a frame. Changes are set without `parse`.
 */
export default class FirebaseModel<
	T extends Attributes = Attributes,
	Params extends object = Attributes,
> extends Model<T> {
	declare firebase: FirebaseClient | undefined;
	declare params: Params;
	declare stamps: { created: boolean; modified: boolean };
	declare db_ref: DatabaseReference | undefined;
	declare childCollections: Record<string, Collection & Releasable>;
	declare childModels: Record<string, Model & Releasable>;
	declare fetched: boolean;
	declare listening: Listening | undefined;

	constructor(
		...args: ModelArguments<
			T,
			LiveOptions<Params> & Backbone.ModelConstructorOptions
		>
	) {
		super(...args);
	}

	/** Called by the library's constructor before it does anything else. */
	override preinitialize(
		_attributes?: T,
		options: LiveOptions<Params> = {},
	): void {
		const { firebase, params, created = true, modified = true } = options;
		this.firebase = firebase ?? context.firebase;
		this.params = params ?? ({} as Params);
		this.stamps = { created, modified };
		this.childCollections = {};
		this.childModels = {};
		this.fetched = false;
	}

	getReference(): DatabaseReference {
		return requireClient(this.firebase).reference(this.url());
	}

	override sync(method: string, model: this, options: SyncOptions): JQueryXHR {
		// The library passes on any value, though its published types promise a request.
		return sync(method, model, options) as never;
	}

	/** Stops following the record and everything that was added to it as a child. */
	releaseFirebase(): void {
		this.listening?.release();
		const { childCollections, childModels } = this;
		const children = [childCollections, childModels].flatMap(Object.values);
		for (const child of children) child.releaseFirebase?.();
	}

	/** Reads the record, and then follows it unless `bind` is false. */
	bindFirebase(options: SyncOptions = {}, callback: Callback = () => {}): void {
		const { bind, timeout } = options;
		const listener = {
			bind,
			timeout,
			findPlace: () => this.getReference(),
			onStart: () => this.trigger("request", this, this.db_ref, options),
			onRead: (error: unknown) => {
				this.fetched = !error;
			},
			onLateValue: (snapshot: DataSnapshot) => {
				const value = readAnswer(snapshot.val());
				this.fetched = true;
				this.set(this.parse(value));
				this.trigger("sync", this, value, options);
			},
			onChildren: (events: ChildEvent[]) => this.#applyEvents(events),
		};
		Listening.start(this, listener, callback);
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

	/** Adds a list that is released together with this record. */
	addChildCollection(name: string, collection: Collection): this {
		this.childCollections[name] = collection;
		return this;
	}

	removeChildCollection(name: string): this {
		delete this.childCollections[name];
		return this;
	}

	getChildCollection<C extends Collection>(name: string): C | undefined {
		return this.childCollections[name] as C | undefined;
	}

	addChildModel(name: string, model: Model): this {
		this.childModels[name] = model;
		return this;
	}

	removeChildModel(name: string): void {
		delete this.childModels[name];
	}

	getChildModel<M extends Model>(name: string): M | undefined {
		return this.childModels[name] as M | undefined;
	}

	/** A field that was removed gets its default value, or none. */
	#applyEvents(events: ChildEvent[]): void {
		const initial: Attributes = this.defaults?.() ?? {};
		const values: Attributes = {};
		for (const { type, key, value } of events)
			values[key] = type === "removed" ? initial[key] : value;
		this.set(values as Partial<T>);
		for (const key of Object.keys(values))
			if (values[key] === undefined) this.unset(key, { silent: true });
	}
}
