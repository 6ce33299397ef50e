import { createHash } from "node:crypto";
import { readFile } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { join, normalize } from "node:path";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import { lookup } from "mrmime";

const TEXT = /^text\/|json$|javascript$|xml$/;

/** The files of a folder, served below a path. */
export class WebRoot {
	constructor(
		private readonly folder: string,
		readonly path = "/",
		/** The header `cache-control`. By default browsers always ask again, because builds change the files. */
		private readonly caching = "no-cache",
		/** Changes the text of a file before it is sent. */
		private readonly change = (text: string) => text,
	) {}

	async answer(
		{ url = "/", headers }: IncomingMessage,
		response: ServerResponse,
	): Promise<void> {
		const path = this.#find(url);
		const file = await readFile(path).catch(() => undefined);
		if (!file) {
			response.writeHead(404, { "content-type": "text/plain" });
			response.end(`There is no file ${url}\n`);
			return;
		}
		const type = lookup(path) ?? "application/octet-stream";
		const isText = TEXT.test(type);
		const content = isText ? Buffer.from(this.change(String(file))) : file;

		const tag = `W/"${createHash("sha1").update(content).digest("base64")}"`;
		response.setHeader("cache-control", this.caching);
		response.setHeader("etag", tag);
		if (headers["if-none-match"] === tag) {
			response.writeHead(304).end();
			return;
		}

		response.setHeader("content-type", type);
		if (!isText) {
			response.end(content);
			return;
		}
		response.setHeader("content-type", `${type}; charset=utf-8`);
		response.setHeader("vary", "accept-encoding");
		if (!headers["accept-encoding"]?.includes("gzip")) {
			response.end(content);
			return;
		}
		response.setHeader("content-encoding", "gzip");
		response.end(await promisify(gzip)(content));
	}

	/** Finds the file for an address. "/.." is the same as "/", so no address leads out of the folder. */
	#find(url: string): string {
		const [path = "/"] = url.split(/[?#]/);
		const inside = normalize(`/${decode(path.slice(this.path.length))}`);
		return join(
			this.folder,
			inside.endsWith("/") ? `${inside}index.html` : inside,
		);
	}
}

function decode(path: string): string {
	try {
		return decodeURIComponent(path);
	} catch {
		return path;
	}
}
