/*
 * These tests start the sandbox as a process of its own, because exit codes, signals and printed
 * lines can't be seen from inside. The port is passed through the environment.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { text } from "node:stream/consumers";
import { fileURLToPath } from "node:url";
import { expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { Sandbox } from "./sandbox";

function run(port: number) {
	const main = fileURLToPath(new URL("main.ts", import.meta.url));
	const env = { ...process.env, PORT: String(port) };
	return spawn(process.execPath, ["--import", "tsx", main], { env });
}

/* On a busy machine, a process takes long to start. */
vi.setConfig({ testTimeout: 30_000 });

test("for a port that is in use, the sandbox prints one clear line", async () => {
	const sandbox = await new Sandbox({ port: 0 }).start();
	const { port } = sandbox.settings;
	const shop = run(port);
	// Both are awaited together, so that neither the exit nor the error text is missed while
	// waiting for the other.
	const [[code], words] = await Promise.all([
		once(shop, "exit"),
		text(shop.stderr),
	]);
	await sandbox.stop();
	expect(code).toBe(1);
	expect(words.trim().split("\n")).toEqual([
		expect.stringContaining(`Port ${port} is taken`),
	]);
});

test("Ctrl+C ends the sandbox without an error, even with an open connection", async () => {
	const shop = run(0);
	// The address is printed only once the server listens, so this line also tells when to
	// connect.
	const [words] = await once(shop.stdout, "data");
	const address = /http:\S+/.exec(words)?.[0].replace("http", "ws");
	const line = new WebSocket(`${address}/.ws`);
	await once(line, "open");
	shop.kill("SIGINT");
	const [code] = await once(shop, "exit");
	expect(code).toBe(0);
});
