import { type Backbone, Model, type ModelArguments } from "modelbase";
import hybrisSync, {
	type SyncMethod,
	type SyncOptions,
} from "../requests/hybrisSync";
import { getAPIUrl, getBaseUrl } from "../requests/urls";
import { trackFetch } from "./trackFetch";

declare global {
	interface JQueryAjaxSettings {
		/** One of a record's further endpoints; its class says which it knows. */
		customAction?: string;
	}
}

export type Attributes = Backbone.ObjectHash;

export interface CoreModelOptions extends Backbone.ModelConstructorOptions {
	/** Whatever a subclass is made with. */
	[option: string]: unknown;
}

/**
 * The base of every record that the commerce back end keeps. What `parse` and
 * `onInit` create is declared in a subclass, never initialised: the initialisers of
 * its fields run after both.
 */
export default class CoreModel<
	T extends Attributes = Attributes,
> extends Model<T> {
	options: CoreModelOptions;
	/** From the start of a fetch to its answer. */
	fetching = false;
	/** Whether a fetch has succeeded yet. */
	fetched = false;

	constructor(...args: ModelArguments<T, CoreModelOptions>) {
		super(...args);
		// The records whose place it takes in a list would stay, and those before them.
		const { previousModels: _, ...options } = args[1] ?? {};
		this.options = options;
		this.onInit();
	}

	/** Makes what belongs to the record, at first and anew for every answer. */
	onInit(): void {}

	/** What the record adds to the query of all its requests. */
	params(): Record<string, unknown> {
		return {};
	}

	/**
	 * By which names an answer to `fetch` is known: it has at least one of them. One without,
	 * such as {}, is a failure, and changes nothing. By default every answer is taken.
	 */
	get contentNames(): string[] | undefined {
		return undefined;
	}

	type(): string {
		throw new Error("Override type() method for JSON API compliance");
	}

	/** Where the addresses of the brand's records in this country begin. */
	composeBaseURL(): string {
		return getBaseUrl();
	}

	/** Where all other addresses begin. */
	composeAPIURL(): string {
		return getAPIUrl();
	}

	override toString(): string {
		return String(this.id ?? "");
	}

	override clone(): this {
		return super.clone() as this;
	}

	/** What a typed text is looked for in. */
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
	 * The record changes at once, so nobody can wait for the answer with it. Only what
	 * is sent must be valid: an answer that isn't would leave the caller without one.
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
		return super.save(attributes, { ...options, validate: Boolean(faults) });
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		return hybrisSync(super.sync.bind(this), method, model, options);
	}

	/** An answer that is a text has a word for the customer, and nothing for the record. */
	override parse(answer: Attributes, _options?: unknown): Attributes {
		this.onInit();
		return typeof answer === "string" ? {} : answer;
	}
}
