import type { IncomingMessage, ServerResponse } from "node:http";
import { type Call, readCall } from "./call";
import { Failure, Refusal } from "./failure";
import { placeOrigin } from "./origin";

/** Thrown to break off the connection without an answer. */
export class Drop extends Error {}

/** Answers one request with JSON, also when it fails. Pages of all origins can read the answer. */
export async function exchange(
	request: IncomingMessage,
	response: ServerResponse,
	answer: (call: Call) => unknown,
	/** The header `cache-control` for answers to GET. */
	caching?: string,
): Promise<void> {
	const send = (status: number, body: unknown) => {
		const text = textOf(body);
		const type = text.startsWith("<")
			? "text/html; charset=utf-8"
			: "application/json";
		response
			.writeHead(status, { "content-type": type })
			.end(placeOrigin(text, request.headers.host));
	};
	response.setHeader("access-control-allow-origin", "*");
	if (request.method === "OPTIONS") {
		allowEverything(request, response);
		return;
	}
	try {
		const given = await answer(await readCall(request));
		if (caching && request.method === "GET")
			response.setHeader("cache-control", caching);
		send(200, given);
	} catch (error) {
		if (error instanceof Drop) {
			breakOff(response);
			return;
		}
		const failure = error instanceof Failure ? error : unexpected(error);
		if (failure.isHidden) response.removeHeader("access-control-allow-origin");
		send(failure.status, failure.body);
	}
}

/** Sends a text as it is, so that an answer can be a page, or broken JSON. */
export function textOf(answer: unknown): string {
	return typeof answer === "string" ? answer : JSON.stringify(answer ?? {});
}

function allowEverything(
	{ headers }: IncomingMessage,
	response: ServerResponse,
): void {
	response
		.writeHead(204, {
			"access-control-allow-methods": "GET, POST, PUT, PATCH, DELETE",
			"access-control-allow-headers":
				headers["access-control-request-headers"] ?? "*",
			"access-control-max-age": "600",
		})
		.end();
}

/**
 * Sends the first byte of an answer before it breaks the connection. Without this byte, browsers
 * would send the request again by themselves, which is what the mishap `arriveTwice` plays.
 */
function breakOff(response: ServerResponse): void {
	response.writeHead(200);
	response.write(" ", () => response.destroy());
}

function unexpected(error: unknown): Refusal {
	console.error(error);
	return new Refusal(500, {
		type: "UnknownError",
		reason: "unknown",
		message: String(error),
		subject: "",
	});
}
