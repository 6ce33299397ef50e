/*
 * These tests serve a temporary folder through a sandbox and check the headers, the caching, the
 * replaced addresses and the limits of the folder. Files are written while the sandbox runs, and
 * the next request must already see them.
 */
import { mkdir, mkdtemp, rm, writeFile } from "node:fs/promises";
import { type IncomingMessage, request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Sandbox } from "../sandbox";
import { ORIGIN } from "./origin";

let folder: string;
let sandbox: Sandbox;

beforeEach(async () => {
	folder = await mkdtemp(join(tmpdir(), "web-root-"));
	const webRoot = join(folder, "dist");
	await mkdir(webRoot);
	await writeFile(join(webRoot, "index.html"), "<p>Più");
	// Lies beside the served folder, so a path that led out of it would find a file and not get
	// 404.
	await writeFile(join(folder, "secret.txt"), "secret");
	sandbox = await new Sandbox({ port: 0, webRoot }).start();
});

afterEach(async () => {
	await sandbox.stop();
	await rm(folder, { recursive: true });
});

test("a file has its type, is compressed, and is only sent again after a change", async () => {
	const first = await fetch(sandbox.address);
	expect(await first.text()).toBe("<p>Più");
	expect(first.headers.get("content-type")).toBe("text/html; charset=utf-8");
	expect(first.headers.get("content-encoding")).toBe("gzip");

	// The tag is a hash of the content, so it stops matching once the file says something else.
	const headers = { "if-none-match": `${first.headers.get("etag")}` };
	expect((await fetch(sandbox.address, { headers })).status).toBe(304);
	await writeFile(join(folder, "dist/index.html"), "<p>Meno");
	expect((await fetch(sandbox.address, { headers })).status).toBe(200);
});

test("only the gateway's addresses in the app can point to another origin", async () => {
	const { path } = sandbox.gateway;
	const addresses = (origin: string) => `${origin}${path}/carts ${ORIGIN}/site`;
	await writeFile(join(folder, "dist/app.js"), addresses(ORIGIN));
	const read = async () => (await fetch(`${sandbox.address}/app.js`)).text();
	expect(await read()).toBe(addresses(ORIGIN));
	// The setting takes effect on the next read. The address outside the gateway's path keeps its
	// marker.
	sandbox.settings.gatewayOrigin = "http://gateway.example";
	expect(await read()).toBe(addresses("http://gateway.example"));
});

// Encoded dots and slashes are decoded before the path is normalized, so "/..%2fsecret.txt"
// becomes "/secret.txt" inside the folder. "/%" can't be decoded and is looked up as it stands.
test.each(["/../secret.txt", "/%2e%2e/secret.txt", "/..%2fsecret.txt", "/%"])(
	"%s finds nothing",
	async (path) => {
		// `fetch` would remove the dots from the path before it sends it.
		const { statusCode } = await new Promise<IncomingMessage>((resolve) =>
			request(sandbox.address, { path }, resolve).end(),
		);
		expect(statusCode).toBe(404);
	},
);
