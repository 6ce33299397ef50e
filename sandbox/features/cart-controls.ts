import { setStock } from "../carts/stock";
import { findSize } from "../catalogue/products";
import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";

/** Shows what the shop has in its carts, and does to them what happens while nobody looks. */
export default function cartControls(sandbox: Sandbox): void {
	const { carts, controls, database, giftCards } = sandbox;

	/** By its code or its guid. */
	const findCart = (id: string) =>
		found(
			carts.all.find(({ code, guid }) => id === code || id === guid),
			id,
		);

	controls.on("GET /carts", () => carts.all);

	controls.on("GET /carts/:cart", (_, { cart }) => findCart(cart));

	/** It expires. */
	controls.on("DELETE /carts/:cart", (_, { cart }) =>
		carts.remove(findCart(cart)),
	);

	/** A gift card pays for it, as far as it can. */
	controls.on("PUT /carts/:cart/giftcards/:code", (_, { cart, code }) => {
		const card = found(giftCards.find(code), code);
		findCart(cart).giftCards.push(card.code);
	});

	/** Somebody puts money on it, or spends it elsewhere. */
	controls.on("PUT /giftcards/:code", ({ body }, { code }) => {
		found(giftCards.find(code), code).amountLeft = Number(body.amountLeft);
	});

	/** A size sells out, or comes in. */
	controls.on("PUT /stocks/:sku", ({ body }, { sku }) => {
		found(findSize(sku), sku);
		setStock(database, sku, Number(body.stockLevel));
	});

	/** From now on a removal numbers the lines of a cart anew, or no longer. */
	controls.on("PUT /line-numbers", ({ body }) => {
		carts.renumbersLines = body.areRenumbered === true;
	});

	/** The promotion engine fails, or works again. */
	controls.on("PUT /promotions", ({ body }) => {
		carts.hasPromotions = body.isWorking === true;
	});
}

/** Whoever steers the sandbox hears of a slip of the pen. */
function found<Thing>(thing: Thing | undefined, id: string): Thing {
	if (thing !== undefined) return thing;
	throw new Refusal(404, {
		type: "UnknownIdentifierError",
		reason: "unknown",
		message: `There is no ${id}`,
		subject: id,
	});
}
