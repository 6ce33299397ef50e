import {
	getHttpClient,
	type HttpOptions,
	type HttpResponse,
} from "platform/httpClient";
import { readJson } from "../helpers/readJson";

type Options = Partial<HttpOptions>;
type Done = (error: unknown, result?: unknown) => void;

/**
 * Sends a request through the phone's native client: a GET, or with data a POST, unless the
 * options name another method. An answer in JSON is parsed.
 */
export function sendRequest(
	url: string,
	...args:
		| [done?: Done]
		| [data: unknown, done?: Done]
		| [data: unknown, options: Options, done?: Done]
): void {
	const client = getHttpClient();
	if (!client) throw new Error("The native HTTP plugin is not available");
	if (!url) throw new Error("Url not defined for ajax request");

	const at = args.findIndex((arg) => typeof arg === "function");
	const done = (args[at] ?? (() => {})) as Done;
	const [data, options] = (at < 0 ? args : args.slice(0, at)) as [
		data?: unknown,
		options?: Options,
	];
	const method = options?.method ?? (data ? "POST" : "GET");
	client.sendRequest(
		url,
		{ ...options, data, method: method.toLowerCase() },
		(response) => done(null, parse(response.data)),
		(response) => done(toError(response)),
	);
}

/** The error of the answer, or its status when it has none. */
function toError({ error, status }: HttpResponse): unknown {
	if (!error) return String(status);
	const parsed = parse(error);
	return ((parsed as { error?: unknown } | null)?.error ?? parsed) || error;
}

function parse(value: unknown): unknown {
	const parsed = readJson(value);
	return parsed === undefined ? value : parsed;
}
