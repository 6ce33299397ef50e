/*
 * Checks what the customer notices when a product is added, with success or an error, and with the
 * toast and the cover on or off. The loading screen and the event bus write to one shared list, so
 * each row also proves the order: the cover goes before the message comes.
 */
import context from "ambientbox";
import { Emitter, Model } from "modelbase";
import { beforeAll, expect, test, vi } from "vitest";
import { load } from "../../localizations";
import { type AddToCartOptions, addProductToCart } from "./addProductToCart";

const happened: string[] = [];
const addProduct = vi.fn();
const model = Object.assign(new Model(), {
	getProductImage: () => null,
	toAnalytics: () => ({}),
});

beforeAll(async () => {
	await load("en");
	const pubsub = new Emitter();
	pubsub.on("all", (...args) =>
		happened.push(JSON.stringify(args.slice(0, 3))),
	);
	const loadingScreen = {
		show: () => happened.push("wait"),
		hide: () => happened.push("go on"),
	};
	const settings = { get: () => "en" };
	Object.assign(context, {
		pubsub,
		loadingScreen,
		settings,
		cart: { addProduct },
	});
});

const text = "Product added to cart";
const view = "NotificationAddToCartView";

test.each<[AddToCartOptions, string | null, string[]]>([
	[{}, null, ["wait", "go on", `["notify","${text}",{"vibrate":true}]`]],
	[
		{ model, loadingScreen: false },
		null,
		[`["notify","${text}",{"product":{},"view":"${view}","vibrate":true}]`],
	],
	[{}, "no connection", ["wait", "go on", '["error","no connection"]']],
	[{ notify: false, loadingScreen: false }, "no connection", []],
])(
	"with the options %j and the error %j, the customer sees %j",
	(options, failure, noticed) => {
		// Emptied in place, because the handlers from `beforeAll` keep writing to this same array.
		happened.length = 0;
		// Calls the callback, the last argument, at once, so everything has happened when
		// `addProductToCart` returns.
		addProduct.mockImplementation((...args) => args.at(-1)(failure));
		const done = vi.fn();
		addProductToCart({ sku: "1", ...options }, done);
		expect(happened).toEqual(noticed);
		// After a success the callback gets no argument, not even null.
		expect(done).toHaveBeenCalledExactlyOnceWith(...(failure ? [failure] : []));
		expect(addProduct.mock.lastCall?.slice(0, 3)).toEqual(["1", 1, ""]);
	},
);
