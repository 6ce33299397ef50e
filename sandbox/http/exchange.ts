import type { IncomingMessage, ServerResponse } from "node:http";
import { type Call, readCall } from "./call";
import { Failure, Refusal } from "./failure";
import { placeOrigin } from "./origin";
import { Page } from "./Page";

/** Thrown to break off the connection in place of an answer. */
export class Drop extends Error {}

/** Answers one request with JSON, also when it fails, and to pages from anywhere. */
export async function exchange(
	request: IncomingMessage,
	response: ServerResponse,
	answer: (call: Call) => unknown,
): Promise<void> {
	/* A text goes out as it is, so that an answer can be something else than JSON. */
	const send = (status: number, body: unknown) => {
		const isPage = body instanceof Page;
		const given = isPage ? body.markup : body;
		const text =
			typeof given === "string" ? given : JSON.stringify(given ?? {});
		const type = isPage ? "text/html; charset=utf-8" : "application/json";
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
		send(200, await answer(await readCall(request)));
	} catch (error) {
		if (error instanceof Drop) breakOff(response);
		else if (error instanceof Failure) send(error.status, error.body);
		else send(500, unexpected(error).body);
	}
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

/** Browsers silently repeat a request that was dropped before any answer. */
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
