/*
 * Plays the events of the partner's window against openPartner. A fake window keeps the listeners
 * it is given, the test fires them by hand, and two spies record navigating and closing. The cart
 * needs a product first.
 */
import context from "ambientbox";
import type { BrowserEvent } from "platform/inAppBrowser";
import { expect, test, vi } from "vitest";
import { skuOf } from "../../../../../tests/support/skuOf";
import { useApp } from "../../../../../tests/support/useApp";
import Cart from "../../cart/Cart";
import { answerOf } from "../../core/requests/promises";
import { openPartner } from "./openPartner";

useApp({ country: {}, views: true });

test.each<[string, [name: string, url: string][]]>([
	["an iPhone", [["loadstart", "calvory://cart?paid=1"]]],
	[
		"Android",
		[
			["loadstart", "http://calvory://cart"],
			["loaderror", "calvory://cart"],
		],
	],
	["Android, as an error alone", [["loaderror", "calvory://cart/"]]],
])(
	"the partner's pages can only open two pages of the app, as told by %s",
	async (_phone, wayBack) => {
		const navigate = vi.fn();
		const close = vi.fn();
		const listeners: Record<string, (event: BrowserEvent) => void> = {};
		const opened = {
			addEventListener: (name: string, hear: (event: BrowserEvent) => void) => {
				// Keeps one listener for each event name, so the test can call it later.
				listeners[name] = hear;
			},
			removeEventListener() {},
			close,
		};
		window.plugins = { inAppBrowser: { open: () => opened } as never };
		Object.assign(context, { cart: new Cart(), page: { navigate } });
		await answerOf((done) =>
			context.cart.addProduct(skuOf("Carnia", "brick"), 1, done),
		);
		await openPartner();
		// Here the app's address is only a part of a web address, and the next one names a page
		// outside the two routes. Neither may navigate.
		listeners.loadstart?.({ url: "https://partner.example/to/calvory://home" });
		listeners.loadstart?.({ url: "calvory://account" });
		expect(navigate).not.toHaveBeenCalled();
		// The second row fires two events for one return, so the counts below also show that the
		// repeated one is ignored.
		for (const [name, url] of wayBack) listeners[name]?.({ url });
		expect(navigate).toHaveBeenCalledExactlyOnceWith("cart", { trigger: true });
		expect(close).toHaveBeenCalledOnce();
	},
);
