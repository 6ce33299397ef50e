import type { Cart } from "../carts/Cart";
import { gone } from "../carts/cartRequests";
import { setStock } from "../carts/stock";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

/** Shows what the shop has in its carts, and does to them what happens while nobody looks. */
export default function cartControls(sandbox: Sandbox): void {
	const { carts, controls, database, giftCards } = sandbox;

	/** By its code or its guid. */
	const find = (call: Call, id: string): Cart => {
		const cart = carts.all.find(({ code, guid }) => id === code || id === guid);
		if (cart) return cart;
		throw gone(call);
	};

	controls.on("GET /carts", () => carts.all);

	controls.on("GET /carts/:cart", (call, { cart }) => find(call, cart));

	/** It expires. */
	controls.on("DELETE /carts/:cart", (call, { cart }) =>
		carts.remove(find(call, cart)),
	);

	/** A gift card pays for it, as far as it can. */
	controls.on("PUT /carts/:cart/giftcards/:code", (call, { cart, code }) => {
		const card = giftCards.find(code);
		if (card) find(call, cart).giftCards.push(card.code);
	});

	/** A size sells out, or comes in. */
	controls.on("PUT /stocks/:sku", ({ body }, { sku }) =>
		setStock(database, sku, Number(body.stockLevel)),
	);

	/** The promotion engine fails, or works again. */
	controls.on("PUT /promotions", ({ body }) => {
		carts.hasPromotions = body.isWorking === true;
	});
}
