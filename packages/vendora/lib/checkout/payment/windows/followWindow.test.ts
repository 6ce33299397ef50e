/*
 * Plays short scripts of window events to followWindow and compares what the app did, in order,
 * with a list. Each script is turned into events, raised on a fake window that records its calls,
 * and read by the real listenTo, reader and course. Time is faked, so delayed events arrive
 * without a wait. One table covers payments by card, the other payments with a wallet.
 */
import type { BrowserEvent } from "platform/inAppBrowser";
import { beforeAll, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../../../app/configuration";
import { cardCourse, readerOf } from "./cardCourse";
import { type Course, followWindow, type Journey } from "./followWindow";
import { toAppPage } from "./places";
import { walletCourse, readerOf as walletReaderOf } from "./walletCourse";

const OWN = toAppPage("card-payment.html");
const GATEWAY = "https://gateway.example/silent/pay";
const BANK = "https://bank.example/ask";
const SHOP = "https://www.calvory.example";
const RECEIPT = `${SHOP}/it/checkout/receipt`;
const ORDER = "checkout/multi/order-confirmation?order=77";

/**
 * The shop's root is a return page too, but must match only itself. If it matched each page of the
 * shop, the stop at /it/cart would read as "shop's page", which the state "returning" ignores, and
 * that payment would never end as "lost".
 */
const places = {
	own: OWN,
	gateway: GATEWAY,
	returns: [RECEIPT, "https://sandbox.example/cancelled", `${SHOP}/`],
};

// The reader looks up the shop's domain in env while it handles an event, so the configuration
// must be there before the first case runs.
beforeAll(() => {
	fillConfiguration();
});

/** An event of the window: "start …", "stop …", "error … (code)", "exit", or a message as a record or JSON text. */
type Told = string | object;

function toEvent(told: Told): [name: string, event: BrowserEvent] {
	// A text that begins with a brace stays a text, so that listenTo has to parse it as it does
	// for some phones.
	if (typeof told === "object" || told.startsWith("{"))
		return ["message", { data: told }];
	const [name, url, code] = told.split(" ");
	const event = { url, code: code ? Number(code) : undefined };
	return [name === "exit" ? "exit" : `load${name}`, event];
}

/** Raises the events of a window, and returns what the app did and how the payment ended. */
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
		// Showing leaves no trace, so a case in which the bank's page comes to the front has no
		// entry for it.
		show() {},
		hide: () => deeds.push("hide"),
		close: () => deeds.push("close"),
	};
	// followWindow resolves before it closes the window, but this callback has to wait until the
	// running code is done. So "close" stands before the ending in the lists.
	const ended = vi.fn(({ state, from }) => deeds.push(`${from}: ${state}`));
	const run = () => deeds.push("run");
	// Only these two come from the caller. "show" and "hide" are followWindow's own acts and reach
	// the deeds through the fake window.
	const acts = { run, check: () => deeds.push("check") };
	// Must come before the events, because listenTo delays "exit" with a timer.
	vi.useFakeTimers();
	followWindow(page, { course, begin, read, acts }).then(ended);
	// All events are raised without a pause, so one that follows "exit" is still heard before it.
	// An ending removes the handlers, and the rest of the script then reaches nobody.
	for (const [name, event] of told.map(toEvent))
		for (const handle of [...(handlers.get(name) ?? [])]) handle(event);
	// Lets the delayed "exit" arrive and the callback of the ending run.
	await vi.runAllTimersAsync();
	vi.useRealTimers();
	return deeds;
}

/**
 * Leaves the payment in "working": the stop at the app's page runs the card, and the start of the
 * gateway's page is a sign that this state ignores.
 */
const paid = [`start ${OWN}`, `stop ${OWN}`, `start ${GATEWAY}`];

// Each row holds a name, the script and the expected deeds. The last deed is the state before the
// ending and the ending itself; a list without such an entry means that the payment goes on.
// "close" is missing where the customer has closed the window, since nothing is left to close.
test.each<[string, Told[], string[]]>([
	[
		"a card pays, with events that come twice and late",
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
		"the phone reports the end of the window before the way back",
		[...paid, "exit", `start calvory://${ORDER}`],
		["run", "close", "working: ordered"],
	],
	[
		"the customer closes the window at the bank's question",
		[...paid, `start ${BANK}`, `stop ${BANK}`, "exit"],
		["run", "asking: closed"],
	],
	[
		"the bank's page is reported when the shop's page has begun to load",
		[...paid, `start ${BANK}`, `start ${RECEIPT}`, `stop ${BANK}`, "exit"],
		["run", "hide", "returning: closed"],
	],
	[
		"the customer closes the window while the gateway is working",
		[...paid, "exit"],
		["run", "working: closed"],
	],
	[
		"the customer closes the window before anything was sent",
		[`start ${OWN}`, "exit"],
		["opening: closed"],
	],
	[
		"the shop has no order",
		[...paid, `start ${SHOP}/it/checkout/failure`],
		["run", "close", "working: declined"],
	],
	[
		"the shop's pages lead over another page to the order",
		[
			...[...paid, `start ${RECEIPT}`, "start https://login.calvory.example/"],
			...[`stop ${RECEIPT}`, `start ${SHOP}/${ORDER}`],
		],
		["run", "hide", "close", "returning: ordered"],
	],
	[
		"the shop's pages end without a word about the payment",
		[...paid, `start ${SHOP}/it/cart`, `stop ${SHOP}/it/cart`],
		["run", "hide", "close", "returning: lost"],
	],
	[
		"a confirmation names no order",
		[...paid, `start ${SHOP}/checkout/multi/order-confirmation`],
		["run", "close", "working: ordered"],
	],
	[
		"Android takes the way back for a web address, and can't load it",
		[...paid, `start http://calvory://${ORDER}`, `error calvory://${ORDER}`],
		["run", "close", "working: ordered"],
	],
	[
		"Android only reports that it can't load the way back",
		[...paid, "error calvory://site/checkout/failure"],
		["run", "close", "working: declined"],
	],
	[
		"the phone names the app's page as a file",
		[
			"start file:///www/card-payment.html",
			"stop file:///www/card-payment.html",
		],
		["run"],
	],
	[
		"the phone writes addresses in its own way",
		[
			...[
				...paid,
				`stop ${GATEWAY.toUpperCase().replace("/SILENT/PAY", ":443/silent/pay/")}`,
			],
			...[`start ${RECEIPT.replace("receipt", "%72eceipt")}/`],
			`start ${SHOP}:443/${ORDER}`,
		],
		["run", "check", "hide", "close", "returning: ordered"],
	],
	[
		"the bank's page opens the bank's app, leads on before it has loaded, and lacks a picture",
		[
			...[...paid, `start ${BANK}/1`, `start ${BANK}`, `error ${BANK}/1`],
			...[`error ${BANK}/picture`, `stop ${BANK}`, "stop about:blank"],
			...["start http://bank-app://ask", "error bank-app://ask -10"],
			...[`error ${BANK} -999`, `start ${SHOP}/${ORDER}`],
		],
		["run", "close", "asking: ordered"],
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
		"a page of another host that looks like the app's gets no card",
		[`stop https://evil.example/card-payment.html`],
		[],
	],
	[
		"the gateway refuses to look at the card",
		[...paid, `stop ${GATEWAY}`, { status: "error" }, { status: "error" }],
		["run", "check", "close", "asking: forbidden"],
	],
	[
		"the connection breaks",
		[...paid, `error ${GATEWAY}`, "exit"],
		["run", "close", "working: broken"],
	],
])("%s", async (_name, told, deeds) => {
	const read = readerOf(places);
	// The whole list must match, so a second "run", which would send the card again, fails the
	// case.
	expect(await follow(cardCourse, "opening", read, told)).toEqual(deeds);
});

const WALLET = toAppPage("wallet-payment.html");

test.each<[string, Told[], string[]]>([
	[
		"the customer approves",
		[{ nonce: "n-1" }, "exit"],
		["close", "open: approved"],
	],
	[
		"an answer without a nonce is a failure",
		[{ id: 7 }],
		["close", "open: failed"],
	],
	["the customer cancels", [{ status: "cancelled" }], ["close", "open: left"]],
	[
		"the page sends its answer as a text",
		[JSON.stringify({ nonce: "n-1" })],
		["close", "open: approved"],
	],
	["the wallet fails", [{ status: "error" }], ["close", "open: failed"]],
	["another page ends the payment", [`start ${BANK}`], ["close", "open: left"]],
	["the customer closes the window", ["exit"], ["open: left"]],
])("with a wallet, %s", async (_name, told, deeds) => {
	const begin = [`start ${WALLET}`, `stop ${WALLET}`];
	const read = walletReaderOf(WALLET);
	// The start and the stop of the wallet's page each cause a "run", unlike the card's page, and
	// the state is still "open" when the row's own events begin.
	expect(await follow(walletCourse, "open", read, [...begin, ...told])).toEqual(
		["run", "run", ...deeds],
	);
});
