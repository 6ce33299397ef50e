import { type Backbone, Model, type ModelArguments } from "modelbase";
import { isObject } from "underscore";
import hybrisSync, {
	type SyncMethod,
	type SyncOptions,
} from "../requests/hybrisSync";
import { getAPIUrl, getBaseUrl } from "../requests/urls";
import { trackFetch } from "./trackFetch";

declare global {
	interface JQueryAjaxSettings {
		/** The name of a further endpoint of the record, as its class defines it. */
		customAction?: string;
	}
}

export type Attributes = Backbone.ObjectHash;

export interface CoreModelOptions extends Backbone.ModelConstructorOptions {
	/** The options of a subclass. */
	[option: string]: unknown;
}

/** An answer with nothing but these is no record. */
const RECEIPT_FIELDS = ["status", "message", "messages"];

/**
 * The base of every record that the shop keeps. A subclass only declares the fields that
 * `parse` and `onInit` fill (`declare prices: Prices`), because initialisers of fields run
 * after both.
 */
export default class CoreModel<
	T extends Attributes = Attributes,
> extends Model<T> {
	options: CoreModelOptions;
	/** True from the start of a fetch until its answer. */
	fetching = false;
	/** Whether a fetch has succeeded yet. */
	fetched = false;

	constructor(...args: ModelArguments<T, CoreModelOptions>) {
		super(...args);
		// A list passes its former records with the options. If they stayed there, all of them would
		// remain in memory.
		const { previousModels: _, ...options } = args[1] ?? {};
		this.options = options;
		this.onInit();
	}

	/** Makes the records that belong to this one. Called by the constructor and for every answer. */
	onInit(): void {}

	/** Values that all requests of the record have in their query. */
	params(): Record<string, unknown> {
		return {};
	}

	/**
	 * The names of the contents that an answer to `fetch` can have. An answer without any of
	 * them, such as {}, is a failure and changes nothing. By default every answer is accepted.
	 */
	get contentNames(): string[] | undefined {
		return undefined;
	}

	type(): string {
		throw new Error("Override type() method for JSON API compliance");
	}

	/** The beginning of the addresses of all records that belong to the brand in this country. */
	composeBaseURL(): string {
		return getBaseUrl();
	}

	/** The beginning of all other addresses of the shop. */
	composeAPIURL(): string {
		return getAPIUrl();
	}

	override toString(): string {
		return String(this.id ?? "");
	}

	override clone(): this {
		return super.clone() as this;
	}

	/** The text in which a search looks for words. */
	toSearchString(): string {
		return this.toString();
	}

	override fetch(options: Backbone.ModelFetchOptions = {}): JQueryXHR {
		return super.fetch(trackFetch(this, options));
	}

	isFetching(): boolean {
		return this.fetching;
	}

	/**
	 * Changes the record before the answer comes, so it doesn't take the library's option
	 * `wait`. It validates what is sent, and not the answer: the library calls no handler when
	 * an answer is invalid.
	 */
	override save(
		attributes?: Partial<T> | null,
		options: Backbone.ModelSaveOptions = {},
	): JQueryXHR {
		if (options.wait) {
			throw new Error("The wait options cannot be used with CoreModel");
		}
		const sent = { ...this.attributes, ...attributes };
		const faults = options.validate !== false && this.validate?.(sent, options);
		if (!faults) this.validationError = null;
		const request = { ...options, validate: Boolean(faults), isChange: true };
		return super.save(attributes, request);
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		return hybrisSync(super.sync.bind(this), method, model, options);
	}

	/**
	 * An answer that is no record changes nothing. A text is a message for the customer, null is
	 * empty, and after a change {"status": "OK"} only tells that it was made.
	 */
	override parse(answer: Attributes, options?: unknown): Attributes {
		this.onInit();
		const { isChange }: { isChange?: boolean } = Object(options);
		const isRecord = isObject(answer) && !(isChange && isReceipt(answer));
		return isRecord ? answer : {};
	}
}

function isReceipt(answer: Attributes): boolean {
	return Object.keys(answer).every((name) => RECEIPT_FIELDS.includes(name));
}
