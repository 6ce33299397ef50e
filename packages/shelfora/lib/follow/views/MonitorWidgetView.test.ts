/*
 * Drives the strip with real collections and fake timers, and reads its message, its highlight and
 * the vibration from the page. `bring` replaces the contents of both collections and then waits
 * until the strip has settled, so the tests can look at the result directly.
 */
import context from "ambientbox";
import { Model } from "modelbase";
import { loadTexts } from "shelfora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import LocalPendingProductsPicking from "../../ask/LocalPendingProductsPicking";
import ProductsRequestedPicking from "../ProductsRequestedPicking";
import MonitorWidgetView from "./MonitorWidgetView";

const OPEN = { request_status: "OPEN", status: 1 };
const READY = { request_status: "DONE_OK", status: 6 };
const MISSING = { request_status: "DONE_FAIL", status: 5 };

let strip: MonitorWidgetView;
let waiting: LocalPendingProductsPicking;
let requested: ProductsRequestedPicking;
const vibrate = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	await loadTexts("en");
	vi.useFakeTimers();
	vibrate.mockClear();
	Object.assign(context, { locator: undefined });
	// It has to be configurable, because each test defines it again.
	Object.defineProperty(navigator, "vibrate", {
		value: vibrate,
		configurable: true,
	});
	waiting = new LocalPendingProductsPicking();
	requested = new ProductsRequestedPicking();
	// With a number in the model the strip shows counts or the empty message, not the one for
	// waiting.
	strip = new MonitorWidgetView({
		model: new Model({ pickingId: "27" }) as never,
		pendingProductsPicking: waiting,
		productsRequestedPicking: requested,
	});
	document.body.append(strip.render().el);
	await vi.advanceTimersByTimeAsync(1000);
});

afterEach(() => {
	// Clears the timers of the strip while the fake clock is still in place.
	strip.destroy();
	strip.el.remove();
	vi.useRealTimers();
});

async function bring(toRequest: number, states: object[]): Promise<void> {
	const skus = Array.from({ length: toRequest }, (_, sku) => ({
		sku: `w${sku}`,
	}));
	waiting.reset(skus);
	// A sku comes from the position, so a later call with another state at the same place changes
	// that product instead of adding one.
	const items = states.map((state, id) => ({
		sku: `r${id}`,
		request_id: "1",
		...state,
	}));
	requested.set(items, { parse: true });
	// Long enough for the 250 ms that gather both changes into one render and the 100 ms before
	// the message, yet far below the 6000 ms for which it stands out.
	await vi.advanceTimersByTimeAsync(1000);
}

const readLines = () =>
	[...(strip.el.querySelector(".js-message")?.childNodes ?? [])]
		.map((line) => line.textContent?.trim())
		.filter(Boolean);
const isNew = () => strip.el.classList.contains("status-changed");

// A missing product is mentioned when it is alone, but not beside one that has arrived and two
// that are pending.
test.each([
	[0, [], ["Use the Scan function to request garments from the Size Point."]],
	[1, [], ["You have 1 product to request at the Size Request Point."]],
	[2, [OPEN], ["1 product requested", "2 products to be requested"]],
	[
		0,
		[READY, OPEN, OPEN, MISSING],
		["1 product arrived", "2 products requested"],
	],
	[
		0,
		[MISSING],
		["Unfortunately, we could not find the products you requested."],
	],
])(
	"%i to request, with %j, give the message %j",
	async (toRequest, states, lines) => {
		await bring(toRequest, states);
		expect(readLines()).toEqual(lines);
	},
);

test("a new message stands out for a while, and the phone vibrates once", async () => {
	await bring(0, [OPEN, OPEN]);
	expect(isNew()).toBe(true);
	expect(vibrate).not.toHaveBeenCalled();
	await vi.advanceTimersByTimeAsync(6000);
	expect(isNew()).toBe(false);
	await bring(0, [READY, OPEN]);
	// The counts go from one ready to two, so the message is new again, but the first vibration
	// was about a second ago and blocks another for 6000 ms.
	await bring(0, [READY, READY]);
	expect(isNew()).toBe(true);
	expect(vibrate).toHaveBeenCalledOnce();
	await vi.advanceTimersByTimeAsync(6000);
	// By now the phone could vibrate again. The event leads to a render, but equal counts end it
	// before a new message, so neither highlight nor vibration follows.
	requested.trigger("update", requested);
	await vi.advanceTimersByTimeAsync(1000);
	expect(isNew()).toBe(false);
	expect(vibrate).toHaveBeenCalledOnce();
});
