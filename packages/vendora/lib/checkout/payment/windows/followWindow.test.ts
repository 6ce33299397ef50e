import type { BrowserEvent } from "platform/inAppBrowser";
import { beforeAll, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../../../app/configuration";
import { cardCourse, readerOf } from "./cardCourse";
import { type Course, followWindow, type Journey } from "./followWindow";
import { walletCourse, readerOf as walletReaderOf } from "./walletCourse";

const OWN = "https://app.example/card-payment.html";
const GATEWAY = "https://gateway.example/silent/pay";
const BANK = "https://bank.example/ask";
const SHOP = "https://www.calvory.example";
const RECEIPT = `${SHOP}/it/checkout/receipt`;
const ORDER = "checkout/multi/order-confirmation?order=77";

const places = {
	own: OWN,
	gateway: GATEWAY,
	returns: [RECEIPT, "https://sandbox.example/cancelled", `${SHOP}/`],
};

beforeAll(() => {
	fillConfiguration();
});

/** What a window tells and then does: "start …", "stop …", "error", "exit" or a message. */
type Told = string | object;

function toEvent(told: Told): [name: string, event: BrowserEvent] {
	if (typeof told === "object") return ["message", { data: told }];
	const [name, url] = told.split(" ");
	return [name === "exit" ? "exit" : `load${name}`, { url }];
}

/** Feeds a window's events, and gives what the app did in it and how it ended. */
async function follow<State extends string, Sign extends string>(
	course: Course<State, Sign>,
	begin: State,
	read: Journey<State, Sign>["read"],
	told: Told[],
): Promise<string[]> {
	const handlers = new Map<string, Set<(event: BrowserEvent) => void>>();
	const deeds: string[] = [];
	const page = {
		addEventListener: (name: string, handler: (event: BrowserEvent) => void) =>
			handlers.set(name, new Set([...(handlers.get(name) ?? []), handler])),
		removeEventListener: (
			name: string,
			handler: (event: BrowserEvent) => void,
		) => handlers.get(name)?.delete(handler),
		show() {},
		hide: () => deeds.push("hide"),
		close: () => deeds.push("close"),
	};
	const ended = vi.fn(({ state, from }) => deeds.push(`${from}: ${state}`));
	const run = () => deeds.push("run");
	const acts = { run, check: () => deeds.push("check") };
	followWindow(page, { course, begin, read, acts }).then(ended);
	for (const [name, event] of told.map(toEvent))
		for (const handle of [...(handlers.get(name) ?? [])]) handle(event);
	await Promise.resolve();
	return deeds;
}

const paid = [`start ${OWN}`, `stop ${OWN}`, `start ${GATEWAY}`];

test.each<[string, Told[], string[]]>([
	[
		"a card pays, and its page is told so twice and late",
		[
			...[...paid, `stop ${OWN}`, `stop ${GATEWAY}`, `stop ${OWN}`],
			...[`start ${RECEIPT}`, `stop ${RECEIPT}`, `start ${SHOP}/${ORDER}`],
			...["exit", "error", `start ${SHOP}/checkout/failure`],
		],
		["run", "check", "hide", "close", "returning: ordered"],
	],
	[
		"the app's own scheme confirms, with a host or without",
		[...paid, `start calvory://${ORDER}`],
		["run", "close", "working: ordered"],
	],
	[
		"the bank asks her, and she leaves",
		[...paid, `start ${BANK}`, `stop ${BANK}`, "exit"],
		["run", "asking: closed"],
	],
	[
		"she leaves while the gateway is at work",
		[...paid, "exit"],
		["run", "working: closed"],
	],
	["nothing was sent yet", [`start ${OWN}`, "exit"], ["opening: closed"]],
	[
		"the shop has no order",
		[...paid, `start ${SHOP}/it/checkout/failure`],
		["run", "close", "working: declined"],
	],
	[
		"a confirmation names no order",
		[...paid, `start ${SHOP}/checkout/multi/order-confirmation`],
		["run", "close", "working: declined"],
	],
	[
		"other hosts confirm nothing, whatever their addresses hold",
		[
			...[...paid, `start https://evil.example/www.calvory.example/${ORDER}`],
			...[`start https://calvory.example.evil.example/${ORDER}`],
			...[`start http://www.calvory.example/${ORDER}`],
			`start https://evil.example/?to=calvory://${ORDER}`,
		],
		["run"],
	],
	[
		"a page that only looks like ours gets no card",
		[`stop https://evil.example/card-payment.html`],
		[],
	],
	[
		"the gateway refuses to look at the card",
		[...paid, `stop ${GATEWAY}`, { status: "error" }, { status: "error" }],
		["run", "check", "close", "asking: forbidden"],
	],
	[
		"the line breaks",
		[...paid, `error ${GATEWAY}`, "exit"],
		["run", "close", "working: broken"],
	],
])("%s", async (_name, told, deeds) => {
	const read = readerOf(places);
	expect(await follow(cardCourse, "opening", read, told)).toEqual(deeds);
});

const WALLET = "https://app.example/wallet-payment.html";

test.each<[string, Told[], string[]]>([
	["she approves", [{ nonce: "n-1" }, "exit"], ["close", "open: approved"]],
	["nothing is paid without a nonce", [{ id: 7 }], ["close", "open: failed"]],
	["she cancels", [{ status: "cancelled" }], ["close", "open: left"]],
	["the wallet fails", [{ status: "error" }], ["close", "open: failed"]],
	["she is led away", [`start ${BANK}`], ["close", "open: left"]],
	["she closes the window", ["exit"], ["open: left"]],
])("with a wallet, %s", async (_name, told, deeds) => {
	const begin = [`start ${WALLET}`, `stop ${WALLET}`];
	const read = walletReaderOf(WALLET);
	expect(await follow(walletCourse, "open", read, [...begin, ...told])).toEqual(
		["run", "run", ...deeds],
	);
});
