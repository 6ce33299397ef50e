import context from "ambientbox";
import type { DatabaseReference, DataSnapshot } from "firebase/database";
import {
	type Backbone,
	type Collection,
	forgetNulls,
	Model,
	type ModelArguments,
} from "modelbase";
import type { ChildEvent, FirebaseClient } from "./client/FirebaseClient";
import { requireClient } from "./client/openClient";
import { type Caller, Listening } from "./utils/Listening";
import sync, { type SyncOptions } from "./utils/sync";

export type Attributes = Backbone.ObjectHash;

export interface LiveOptions<Params extends object = Attributes> {
	/** The app's own client by default. */
	firebase?: FirebaseClient;
	/** What a subclass builds its address from. */
	params?: Params;
	/** Whether writes stamp the fields of these names with their time. */
	created?: boolean;
	modified?: boolean;
}

declare global {
	interface JQueryAjaxSettings {
		/** Whether a live record or list is followed after it was read. It is by default. */
		bind?: boolean;
		/** Whether this write stamps the live record, whatever its own options say. */
		created?: boolean;
		modified?: boolean;
	}
}

/** What follows the live database can be told to stop. */
export interface Releasable {
	releaseFirebase?(): unknown;
}

/**
 * A record of the live database, which follows every change there from its fetch
 * until it is released. Changes come as raw fields, without `parse`, and are told
 * once a frame.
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

	/** Runs before the library's constructor does anything with the record. */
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
		// The library passes on what it gets, whatever its published types say.
		return sync(method, model, options) as never;
	}

	/** Stops following the record, and releases all that depends on it. */
	releaseFirebase(): void {
		this.listening?.release();
		const { childCollections, childModels } = this;
		const children = [childCollections, childModels].flatMap(Object.values);
		for (const child of children) child.releaseFirebase?.();
	}

	/** Reads the record, and then follows it unless told otherwise. */
	bindFirebase(options: SyncOptions = {}, caller: Caller = () => {}): void {
		const { bind, timeout } = options;
		const hearer = {
			bind,
			timeout,
			findPlace: () => this.getReference(),
			onStart: () => this.trigger("request", this, this.db_ref, options),
			onRead: (error: unknown) => {
				this.fetched = !error;
			},
			onLateValue: (snapshot: DataSnapshot) => {
				const value = forgetNulls(snapshot.val());
				this.fetched = true;
				this.set(this.parse(value));
				this.trigger("sync", this, value, options);
			},
			onChildren: (events: ChildEvent[]) => this.#take(events),
		};
		Listening.start(this, hearer, caller);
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

	/** A dependent list or record is released with this one. */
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

	/** A field that is gone is as in a new record: missing, or what the class begins with. */
	#take(events: ChildEvent[]): void {
		const initial: Attributes = this.defaults?.() ?? {};
		const values: Attributes = {};
		for (const { type, key, value } of events)
			values[key] = type === "removed" ? initial[key] : value;
		this.set(values as Partial<T>);
		for (const key of Object.keys(values))
			if (values[key] === undefined) this.unset(key, { silent: true });
	}
}
