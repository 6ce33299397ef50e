import context from "ambientbox";
import AuthenticatedRequest, {
	type Handlers,
} from "../signIn/AuthenticatedRequest";
import { NO_CONTENT } from "./failures";
import { withQuery } from "./withQuery";

type Values = Record<string, unknown>;

declare module "ambientbox" {
	interface Context {
		/** The query values that every commerce request begins with. */
		syncParams?: () => Values;
	}
}

declare global {
	interface JQueryAjaxSettings {
		/** More query values. */
		params?: Values;
		/** False sends the request as it is, without query values and token. */
		hybris?: boolean;
	}
}

export type SyncMethod = "create" | "read" | "update" | "patch" | "delete";

export interface SyncOptions
	extends Omit<JQueryAjaxSettings, "success" | "error">,
		Partial<Handlers> {
	/** What is sent in the place of all that a record has. */
	attrs?: Values | null;
}

/** What a model or a collection says about its requests. */
interface Synced {
	url?: string | (() => string);
	params?: Values | (() => Values);
	/** What an answer to a read has at least one of. */
	contentNames?: string[];
	/** Only a collection has them. */
	models?: unknown[];
	/** Whether it never leaves the device. */
	local?: boolean;
	localStorage?: unknown;
}

/**
 * A line that went silent, as in a lift, must not keep a screen loading for ever. After
 * a change nobody knows whether it was made: its caller reads the true state then.
 */
const READ_TIMEOUT_MS = 30_000;
const CHANGE_TIMEOUT_MS = 60_000;

/**
 * Sends the request of a model or a collection to the commerce back end: with the
 * query values that it wants and the token of whoever uses the shop.
 */
export default function hybrisSync<Model extends Synced>(
	sync: (method: SyncMethod, model: Model, options: SyncOptions) => JQueryXHR,
	method: SyncMethod,
	model: Model,
	options: SyncOptions = {},
): JQueryXHR {
	const { auth, network, syncParams } = context;
	if (!auth) {
		throw new Error(
			"HybrisSync requires HybrisAuth instantiated into the context",
		);
	}
	if (model.local) options.cache = true;
	if (options.hybris === false || model.local || model.localStorage) {
		return sync(method, model, options);
	}
	const { url, params } = model;
	const address =
		options.url || (typeof url === "function" ? url.call(model) : url);
	if (!address) {
		throw new Error('A "url" property or function must be specified');
	}
	const values = {
		...syncParams?.(),
		...(typeof params === "function" ? params.call(model) : params),
		...options.params,
	};
	const timeout = method === "read" ? READ_TIMEOUT_MS : CHANGE_TIMEOUT_MS;
	const { promise } = new AuthenticatedRequest(
		auth,
		(access_token, { success, error }) =>
			sync(method, model, {
				timeout,
				...options,
				error,
				success: (...answer) => {
					if (method !== "read" || hasContent(model, answer[0]))
						success(...answer);
					else error(NO_CONTENT);
				},
				url: withQuery(address, { ...values, access_token }),
				network: undefined,
			}),
		address.includes("/users/"),
	);
	if (options.network) network.add(options.network, promise, { owner: model });
	promise.done(options.success ?? []).fail(options.error ?? []);
	return promise as JQueryXHR;
}

/** For a collection, null is an empty list; for a record it is no content. */
function hasContent(
	{ contentNames, models }: Synced,
	answer: unknown,
): boolean {
	if (!contentNames || Array.isArray(answer)) return true;
	if (answer === null || answer === undefined) return models !== undefined;
	return contentNames.some((name) => name in Object(answer));
}
