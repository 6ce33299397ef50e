import context from "ambientbox";
import { Emitter, Model } from "modelbase";
import { Settings } from "prefkeep";
import { Cache } from "stashbox";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { load } from "../../../localizations";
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

beforeEach(async () => {
	vi.useFakeTimers();
	vibrate.mockClear();
	localStorage.clear();
	await load("en");
	Object.assign(context, {
		cache: new Cache(),
		pubsub: new Emitter(),
		settings: new Settings(),
		locator: undefined,
	});
	utils.setLanguage("en");
	Object.defineProperty(navigator, "vibrate", {
		value: vibrate,
		configurable: true,
	});
	waiting = new LocalPendingProductsPicking();
	requested = new ProductsRequestedPicking();
	strip = new MonitorWidgetView({
		model: new Model({ pickingId: "27" }) as never,
		pendingProductsPicking: waiting,
		productsRequestedPicking: requested,
	});
	document.body.append(strip.render().el);
	await vi.advanceTimersByTimeAsync(1000);
});

afterEach(() => {
	strip.destroy();
	strip.el.remove();
	vi.useRealTimers();
});

async function bring(toRequest: number, states: object[]): Promise<void> {
	const skus = Array.from({ length: toRequest }, (_, sku) => ({
		sku: `w${sku}`,
	}));
	waiting.reset(skus);
	const items = states.map((state, id) => ({
		sku: `r${id}`,
		request_id: "1",
		...state,
	}));
	requested.set(items, { parse: true });
	await vi.advanceTimersByTimeAsync(1000);
}

const readLines = () =>
	[...(strip.el.querySelector(".js-message")?.childNodes ?? [])]
		.map((line) => line.textContent?.trim())
		.filter(Boolean);
const isNew = () => strip.el.classList.contains("status-changed");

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
])("%i to ask for, with %j, say %j", async (toRequest, states, lines) => {
	await bring(toRequest, states);
	expect(readLines()).toEqual(lines);
});

test("news stand out for a while, and make the phone vibrate once", async () => {
	await bring(0, [OPEN, OPEN]);
	expect(isNew()).toBe(true);
	expect(vibrate).not.toHaveBeenCalled();
	await vi.advanceTimersByTimeAsync(6000);
	expect(isNew()).toBe(false);
	await bring(0, [READY, OPEN]);
	await bring(0, [READY, READY]);
	expect(isNew()).toBe(true);
	expect(vibrate).toHaveBeenCalledOnce();
	await vi.advanceTimersByTimeAsync(6000);
	requested.trigger("update", requested);
	await vi.advanceTimersByTimeAsync(1000);
	expect(isNew()).toBe(false);
	expect(vibrate).toHaveBeenCalledOnce();
});
