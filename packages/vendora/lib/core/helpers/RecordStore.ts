import { $, type Backbone, Model } from "modelbase";
import { l } from "../country/localizations";
import type { SyncMethod, SyncOptions } from "../requests/hybrisSync";
import { guid } from "./guid";

type Attributes = Backbone.ObjectHash;

/**
 * Stores records on the device: a list of their ids under the name of the store, and each
 * record under that name and its id. A model or a collection calls it from its own `sync`,
 * and gets its answer before the call returns.
 */
export default class RecordStore {
	constructor(readonly name: string) {}

	/** The ids, in the order in which the records were added. */
	get records(): string[] {
		return localStorage.getItem(this.name)?.split(",").filter(Boolean) ?? [];
	}

	set records(ids: string[]) {
		localStorage.setItem(this.name, ids.join(","));
	}

	sync(
		method: SyncMethod,
		model: object,
		options: SyncOptions = {},
	): JQueryXHR {
		const outcome = $.Deferred<unknown>();
		try {
			outcome.resolve(this.#answer(method, model));
		} catch (error) {
			outcome.reject(error);
		}
		outcome.done(options.success ?? []).fail(options.error ?? []);
		return outcome.promise() as JQueryXHR;
	}

	/** A collection reads all records, and so does a model without an id. */
	#answer(method: SyncMethod, model: object): unknown {
		if (!(model instanceof Model) || (method === "read" && model.isNew()))
			return this.records.flatMap((id) => this.#read(id) ?? []);
		if (method === "delete") return this.#remove(model.id);
		if (method !== "read") return this.#write(model);
		const record = this.#read(model.id);
		if (!record) throw new Error(`${this.name} has no record ${model.id}`);
		return record;
	}

	/** Gives undefined for a record that is missing or damaged. */
	#read(id: string | number): Attributes | undefined {
		try {
			return (
				JSON.parse(localStorage.getItem(this.#keyOf(id)) ?? "") ?? undefined
			);
		} catch {
			return undefined;
		}
	}

	#write(model: Model): Attributes {
		if (model.isNew()) model.set(model.idAttribute, guid());
		const record = model.toJSON();
		const id = String(model.id);
		try {
			localStorage.setItem(this.#keyOf(id), JSON.stringify(record));
			const { records } = this;
			if (!records.includes(id)) this.records = [...records, id];
		} catch {
			// The browser's own message would be in English.
			throw new Error(l("ERRORS->STORAGE_FULL"));
		}
		return record;
	}

	#remove(id: string | number): void {
		localStorage.removeItem(this.#keyOf(id));
		this.records = this.records.filter((record) => record !== String(id));
	}

	#keyOf(id: string | number): string {
		return `${this.name}-${id}`;
	}
}
