/*
 * Runs `FrameWindow` in a real page, with blob addresses as the pages it shows. `open` creates the
 * window and writes its events as text into `events`, which the tests compare or wait for. Loading
 * starts in a timeout after the constructor, so listeners added right after it miss nothing.
 */
import { afterEach, expect, test, vi } from "vitest";
import { FrameWindow } from "./frameWindow";

let opened: FrameWindow;
let events: string[];

afterEach(() => opened.close());

/** Returns the address of a page that the app can read in its frame. */
function page(markup: string): string {
	return URL.createObjectURL(new Blob([markup], { type: "text/html" }));
}

function open(address: string): void {
	opened = new FrameWindow(address, "location=no,closebuttoncaption=Cancel");
	// Closing raises "exit" in a timeout, perhaps after the next test has begun. Each window
	// therefore writes to its own list, and a late event can't reach the new one.
	const heard: string[] = [];
	events = heard;
	for (const name of ["loadstart", "loadstop", "loaderror", "exit"])
		opened.addEventListener(name, ({ url }) =>
			heard.push(url ? `${name} ${url}` : name),
		);
	opened.addEventListener("message", ({ data }) =>
		heard.push(`message ${JSON.stringify(data)}`),
	);
}

const dialog = () => document.querySelector<HTMLDialogElement>(".frame-window");

test("the app gets the messages of a page and the addresses that it opens, and can answer it", async () => {
	const last = page("<title>Last</title>");
	const first = page(`<script>
		const tell = (text) => webkit.messageHandlers.inAppBrowser.postMessage(text);
		function greet(name) {
			tell("no JSON");
			tell(JSON.stringify({ hello: name }));
			location.href = "calvory://cart";
			setTimeout(() => location.replace("${last}"));
		}
	</script>`);
	open(first);
	// `greet` exists only once the page's script has run.
	await vi.waitFor(() => expect(events).toContain(`loadstop ${first}`));
	const done = vi.fn();
	opened.executeScript({ code: 'greet("O\'Hara")' }, done);
	expect(done).toHaveBeenCalledOnce();
	await vi.waitFor(() => expect(events).toContain(`loadstop ${last}`));
	expect(events).toEqual([
		`loadstart ${first}`,
		`loadstop ${first}`,
		'message {"hello":"O\'Hara"}',
		"loadstart calvory://cart",
		`loadstart ${last}`,
		`loadstop ${last}`,
	]);
	expect(dialog()?.ariaLabel).toBe("Last");
	expect(dialog()?.querySelector("iframe")?.title).toBe("Last");
});

test("a link leads to the app also without the Navigation API", async () => {
	// Without `navigation` the window listens for clicks instead. The page delays its click until
	// after its load event, when the frame's load handler has run.
	const address = page(`<script>
		Object.defineProperty(window, "navigation", { value: undefined });
		onload = () => setTimeout(() => document.querySelector("a").click());
	</script><a href="calvory://cart">Go on</a>`);
	open(address);
	await vi.waitFor(() =>
		expect(events.at(-1)).toBe("loadstart calvory://cart"),
	);
});

test("a hidden window goes on loading, and a closed one tells so once", async () => {
	const address = page("<p>Pay here</p>");
	open(address);
	opened.hide();
	await vi.waitFor(() => expect(events).toContain(`loadstop ${address}`));
	expect(dialog()?.open).toBe(false);
	opened.show();
	const button = dialog()?.querySelector("button");
	expect(button?.textContent).toBe("Cancel");
	button?.click();
	// The button has already closed the window, so this must not raise a second "exit", nor may
	// `show` bring it back.
	opened.close();
	opened.show();
	await vi.waitFor(() => expect(events.at(-1)).toBe("exit"));
	await new Promise((resolve) => setTimeout(resolve, 20));
	expect(events.filter((name) => name === "exit")).toHaveLength(1);
	expect(dialog()).toBeNull();
});

test("a page that fails to load is an error", async () => {
	const address = page("");
	// A revoked blob address can't load, yet its origin is still the app's; an unreadable page
	// with that origin counts as "loaderror".
	URL.revokeObjectURL(address);
	open(address);
	await vi.waitFor(() =>
		expect(events).toEqual([`loadstart ${address}`, `loaderror ${address}`]),
	);
});
