/*
 * Plays the part of pages that call the plugins of a phone, against a sandbox that starts anew for
 * each test. Calls go out through a web socket, and the answers and events that come back gather
 * in `heard` until `hears` takes them out. Push messages start from the other side, with a request
 * through `send`, whose answer tells how many pages were reached. A test has to collect the
 * answers to its own calls first, because `hears` counts whatever has come since the last time.
 */
import { once } from "node:events";
import { afterEach, beforeEach, expect, test } from "vitest";
import { WebSocket } from "ws";
import { Visitor } from "../../tests/support/Visitor";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let page: Page;

beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	// The page connects to `sandbox.address`, so the sandbox has to be running first.
	page = await Page.open();
});

afterEach(() => sandbox.stop());

/** Calls plugins as a page does, and keeps the answers and events. */
class Page {
	readonly heard: Record<string, unknown>[] = [];

	static async open(): Promise<Page> {
		const line = new WebSocket(`${sandbox.address}/plugins`);
		// The constructor adds the message listener before the socket is open, so no message can
		// be missed.
		const page = new Page(line);
		await once(line, "open");
		return page;
	}

	private constructor(private readonly line: WebSocket) {
		line.on("message", (text) => this.heard.push(JSON.parse(String(text))));
	}

	call(name: string, ...args: unknown[]): void {
		const [plugin, operation] = name.split(".");
		// All calls share the id 1, so answers are told apart by order and number alone. Without
		// an id, no answer would come and `hears` would time out.
		this.line.send(JSON.stringify({ id: 1, plugin, operation, args }));
	}

	/** Waits until so many answers and events have come, and returns them. */
	async hears(count: number): Promise<Record<string, unknown>[]> {
		// The number must match exactly: with more messages than expected, the poll fails too.
		await expect.poll(() => this.heard.length).toBe(count);
		// Empties the same array that the listener fills, so the next wait counts from 0.
		return this.heard.splice(0);
	}
}

/**
 * The path names an example message, and the fields of `message` replace those of the example.
 */
async function send(path: string, message: object = {}) {
	const answer = await fetch(`${sandbox.address}/_sandbox/messages${path}`, {
		method: "POST",
		body: JSON.stringify(message),
	});
	return answer.json();
}

test("calls for events, screens and tags are recorded once, in their order", async () => {
	const calls = Array.from({ length: 50 }, (_, index) => [
		["analytics.setCurrentScreen", `screen ${index}`],
		["analytics.logEvent", "homepage", { index }],
		["oneSignal.sendTag", "cartEntriesCount", index],
	]).flat() as [string, ...unknown[]][];
	// All 150 calls go out without a wait between them, which puts their order to the test.
	for (const call of calls) page.call(...call);
	await page.hears(calls.length);
	// Turns a recorded path back into the name of the call: `/plugins/oneSignal/sendTag` becomes
	// `oneSignal.sendTag`.
	expect(
		sandbox.calls.map(({ path, body }) => [
			path.replace("/plugins/", "").replace("/", "."),
			...(body.args as unknown[]),
		]),
	).toEqual(calls);
});

test("a message only reaches the open app while push messages are switched on", async () => {
	page.call("oneSignal.setNotificationWillShowInForegroundHandler");
	await page.hears(1);
	expect(await send("/buttons")).toEqual({ reached: 0 });
	// The argument is what disables, so `false` switches push messages on.
	page.call("oneSignal.disablePush", false);
	await page.hears(1);
	expect(await send("/buttons")).toEqual({ reached: 1 });
	expect(await page.hears(1)).toMatchObject([
		{
			operation: "setNotificationWillShowInForegroundHandler",
			args: [
				{
					payload: {
						title: "Il tuo carrello ti aspetta",
						actionButtons: [
							{ id: "cart" },
							{ id: "wishlist" },
							{ id: "later" },
						],
						additionalData: { "button-cart": "cart" },
					},
				},
			],
		},
	]);
	page.call("oneSignal.disablePush", true);
	await page.hears(1);
	expect(await send("/buttons")).toEqual({ reached: 0 });
});

test("a message about a visit reaches the phone in that store alone", async () => {
	const other = await Page.open();
	for (const [phone, storeId] of [
		[page, "1001"],
		[other, "1006"],
	] as const) {
		// Both pages listen and share one push setting, so only the store in their tags can keep a
		// message from one of them.
		phone.call("oneSignal.setNotificationWillShowInForegroundHandler");
		phone.call("oneSignal.disablePush", false);
		phone.call("oneSignal.sendTag", "storepicking-store-id", storeId);
		await phone.hears(3);
	}
	const welcome = "POST /stores/1001/welcome";
	await new Visitor(sandbox).askBase(welcome, { storeId: "1001" });
	expect(await page.hears(1)).toMatchObject([
		{ args: [{ payload: { title: "Good to see you!" } }] },
	]);
	// The three answers were already taken out above, so anything left here would be a message.
	expect(other.heard).toEqual([]);
});

test("a message that was opened outside the app waits until the app has started", async () => {
	const opened = { isOpened: true, button: "cart" };
	// No page listens yet, so 0 pages are reached and the event is kept.
	expect(await send("/buttons", opened)).toEqual({ reached: 0 });
	expect(await send("/direct")).toEqual({ reached: 0 });
	page.call("oneSignal.setNotificationOpenedHandler");
	page.call("marketingCloud.setOnNotificationOpenedListener");
	// Two answers and the two kept events, each sent when its handler is registered.
	const heard = await page.hears(4);
	// Only events have `args`, so this drops the answers.
	expect(heard.filter(({ args }) => args)).toMatchObject([
		{
			plugin: "oneSignal",
			args: [
				{
					notification: { payload: { title: "Il tuo carrello ti aspetta" } },
					action: { actionID: "cart" },
				},
			],
		},
		{
			plugin: "marketingCloud",
			args: [{ values: { url: "pages/promotion", type: "openDirect" } }],
		},
	]);
});

test("a plugin can return an error, and a reminder of the app comes at its time", async () => {
	sandbox.mishaps.add({ path: "/marketingCloud/enablePush", status: 500 });
	page.call("marketingCloud.enablePush");
	expect(await page.hears(1)).toEqual([{ id: 1, error: {} }]);

	page.call("oneSignal.setNotificationWillShowInForegroundHandler");
	page.call("oneSignal.disablePush", false);
	page.call("oneSignal.postNotification", {
		send_after: new Date(Date.now() + 50).toISOString(),
		headings: { en: "Still here?" },
		contents: { en: "Your visit ends." },
		data: { action: "storepicking-re-check-in" },
	});
	// Three answers, then the reminder, which is due 50 ms after its call and so comes last.
	const heard = await page.hears(4);
	expect(heard[3]).toMatchObject({
		args: [{ payload: { title: "Still here?" } }],
	});
});
