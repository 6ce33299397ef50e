import { setStock } from "../carts/stock";
import { findSize } from "../catalogue/products";
import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";

/** Shows the carts, and plays what changes them without the customer: a size sells out, a cart expires. */
export default function cartControls(sandbox: Sandbox): void {
	const { carts, controls, database, giftCards } = sandbox;

	/** Finds a cart by its code or its guid. */
	const findCart = (id: string) =>
		found(
			carts.all.find(({ code, guid }) => id === code || id === guid),
			id,
		);

	controls.on("GET /carts", () => carts.all);

	controls.on("GET /carts/:cart", (_, { cart }) => findCart(cart));

	/** The cart expires. */
	controls.on("DELETE /carts/:cart", (_, { cart }) =>
		carts.remove(findCart(cart)),
	);

	/** A gift card pays for the cart, as far as it can. */
	controls.on("PUT /carts/:cart/giftcards/:code", (_, { cart, code }) => {
		const card = found(giftCards.find(code), code);
		findCart(cart).giftCards.push(card.code);
	});

	/** Changes the amount that is left on a gift card. */
	controls.on("PUT /giftcards/:code", ({ body }, { code }) => {
		found(giftCards.find(code), code).amountLeft = Number(body.amountLeft);
	});

	/** Changes the stock of a size. */
	controls.on("PUT /stocks/:sku", ({ body }, { sku }) => {
		found(findSize(sku), sku);
		setStock(database, sku, Number(body.stockLevel));
	});

	/** Chooses whether a removal gives the other lines of a cart new numbers. */
	controls.on("PUT /line-numbers", ({ body }) => {
		carts.renumbersLines = body.areRenumbered === true;
	});

	/** The promotion engine fails, or works again. */
	controls.on("PUT /promotions", ({ body }) => {
		carts.hasPromotions = body.isWorking === true;
	});
}

/** Answers with an error when there is no such cart, gift card or size. */
function found<Thing>(thing: Thing | undefined, id: string): Thing {
	if (thing !== undefined) return thing;
	throw new Refusal(404, {
		type: "UnknownIdentifierError",
		reason: "unknown",
		message: `There is no ${id}`,
		subject: id,
	});
}
