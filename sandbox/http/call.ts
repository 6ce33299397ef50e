import type { IncomingHttpHeaders, IncomingMessage } from "node:http";
import { text } from "node:stream/consumers";
import { Refusal } from "./failure";

/** A request that a client has sent. */
export interface Call {
	method: string;
	path: string;
	/** Keeps the order in which the values were sent. */
	query: Record<string, string>;
	/** The query as a text, for names that come several times. */
	search: string;
	headers: IncomingHttpHeaders;
	/** The fields of a form or of a JSON record. */
	body: Record<string, unknown>;
}

export async function readCall(request: IncomingMessage): Promise<Call> {
	const { method = "GET", url = "/", headers } = request;
	const { pathname, search, searchParams } = new URL(`http://sandbox${url}`);
	return {
		method,
		path: pathname,
		query: Object.fromEntries(searchParams),
		search,
		headers,
		body: fieldsOf(await text(request), headers["content-type"]),
	};
}

function fieldsOf(body: string, type = ""): Call["body"] {
	// By default, curl sends JSON with the content type of a form.
	const isForm = type.startsWith("application/x-www-form-urlencoded");
	if (isForm && !body.startsWith("{"))
		return Object.fromEntries(new URLSearchParams(body));
	try {
		return JSON.parse(body || "{}") ?? {};
	} catch {
		throw new Refusal(400, {
			type: "UnreadableBodyError",
			reason: "invalid",
			message: "The body is neither a form nor JSON",
			subject: "body",
		});
	}
}
