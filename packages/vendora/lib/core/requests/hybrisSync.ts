import context from "ambientbox";
import AuthenticatedRequest, {
	type Handlers,
} from "../signIn/AuthenticatedRequest";
import { type Failure, NO_CONTENT } from "./failures";
import { withQuery } from "./withQuery";

type Values = Record<string, unknown>;

declare module "ambientbox" {
	interface Context {
		/** The query values of every request to the shop. */
		syncParams?: () => Values;
	}
}

declare global {
	interface JQueryAjaxSettings {
		/** Further query values. */
		params?: Values;
		/** False sends the request as it is, without query values and token. */
		hybris?: boolean;
	}
}

export type SyncMethod = "create" | "read" | "update" | "patch" | "delete";

export interface SyncOptions
	extends Omit<JQueryAjaxSettings, "success" | "error">,
		Partial<Handlers> {
	/** The attributes to send; all of the record by default. */
	attrs?: Values | null;
}

/** The members of a model or a collection that its requests depend on. */
interface Synced {
	url?: string | (() => string);
	params?: Values | (() => Values);
	/** An answer to a read has at least one of these names. */
	contentNames?: string[];
	/** Only a collection has them. */
	models?: unknown[];
	/** Whether it is stored on the device alone. */
	local?: boolean;
	localStorage?: unknown;
}

/**
 * How long the app waits for an answer, because a phone can lose its connection without noticing
 * it, as in a lift. The shop may have made a change although no answer came, so the caller reads
 * the record again.
 */
const READ_TIMEOUT_MS = 30_000;
const CHANGE_TIMEOUT_MS = 60_000;

/**
 * Sends the request of a model or a collection to the shop, with its query values and the
 * token of the customer or guest.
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
				error: (failure) => {
					if (method !== "read" && isBareSuccess(failure))
						success(failure.responseText || undefined);
					else error(failure);
				},
				success: (...answer) => {
					if (method !== "read" || hasContent(model, answer[0]))
						success(...answer);
					else error(NO_CONTENT);
				},
				url: withQuery(address, { ...values, access_token }),
				network: undefined,
			}),
		{
			isPersonal: address.includes("/users/"),
			isRead: method === "read",
			isRemoval: method === "delete",
		},
	);
	if (options.network) network.add(options.network, promise, { owner: model });
	promise.done(options.success ?? []).fail(options.error ?? []);
	return promise as JQueryXHR;
}

/**
 * The shop can answer a change without a body, or with a plain text for the customer. The HTTP
 * library calls that a failure, because it isn't JSON. A web page, or JSON that was cut off, is one.
 */
export function isBareSuccess({
	status = 0,
	responseText = "",
}: Failure): boolean {
	const isSuccess = status >= 200 && status < 300;
	return isSuccess && !/^\s*[<{["]/.test(responseText);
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
