/*
 * Changes what is in a cart: sizes, gift cards and their quantities. A request is first checked in
 * full, and only then is the cart changed, so a refused request leaves the lines as they were.
 * Sizes pass through `isSold` and the stock check, while gift cards skip both and have their form
 * checked instead. Answers with a line are built from a bill that is worked out after the change,
 * because a line's price can depend on the whole cart.
 */
import { billOf } from "../carts/billOf";
import type { Cart, Entry } from "../carts/Cart";
import { cartRequestsOf } from "../carts/cartRequests";
import { addTo } from "../carts/carts";
import { entryRecord } from "../carts/entryRecord";
import { cents } from "../carts/prices";
import { stockOf } from "../carts/stock";
import { Writer } from "../carts/Writer";
import { findSize, isSoldIn } from "../catalogue/products";
import { emailFault } from "../customers/emails";
import { checkForm, MISSING, refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";
import { countries, settingsOf } from "./country-settings/countries";

/** The code of the gift cards' category. */
const GIFT_CARDS = "900";

const NOT_SOLD = {
	en: "This size isn't sold online",
	it: "Questa taglia non è in vendita online",
	es: "Esta talla no se vende en línea",
};

const NO_QUANTITY = {
	en: "Choose how many you want",
	it: "Scegli quanti ne vuoi",
	es: "Elige cuántas quieres",
};

const AMOUNT = {
	en: "We have no gift cards of this amount",
	it: "Non abbiamo Carte Regalo di questo importo",
	es: "No tenemos Tarjetas Regalo de este importe",
};

const NO_LINE = {
	en: "This is no longer in your cart",
	it: "Questo articolo non è più nel carrello",
	es: "Este artículo ya no está en tu cesta",
};

const SOLD_OUT = {
	en: "This size is sold out",
	it: "Questa taglia è esaurita",
	es: "Esta talla está agotada",
};

/** Adds, changes and removes the lines of a cart. */
export default function cartEntries(sandbox: Sandbox): void {
	const on = cartRequestsOf(sandbox);

	// Finds the line by the identity of the entry object, not by its sku, since two gift cards
	// share one sku. A copy of the entry would match nothing and give undefined.
	const recordOf = (cart: Cart, entry: Entry, call: Call) => {
		const line = billOf(sandbox, cart).lines.find(
			({ goods }) => goods.entry === entry,
		);
		return line && entryRecord(line, new Writer(cart.country, call));
	};

	const checkStock = (
		cart: Cart,
		sku: string,
		quantity: number,
		call: Call,
	) => {
		// `quantity` is the total that the line would have, not the number that is added.
		const stock = stockOf(sandbox.database, cart.country, sku);
		if (quantity > stock) throw tooFew(stock, call);
	};

	on("POST /entries", (cart, call) => {
		const sku = String(call.body.code);
		const quantity = quantityIn(call);
		if (!isSold(sku, cart.country))
			throw refusal(call, 400, {
				type: "UnknownIdentifierError",
				subject: "code",
				message: NOT_SOLD,
			});
		// `addTo` puts a known size on its existing line, so the stock must cover both: with 2 in
		// the cart, a request for 1 more is checked as 3.
		const known = cart.entries.find((entry) => entry.sku === sku);
		checkStock(cart, sku, quantity + (known?.quantity ?? 0), call);
		const entry = addTo(cart, sku, quantity);
		return { entry: recordOf(cart, entry, call) };
	});

	on("POST /entries/giftcards", (cart, call) => {
		const { amount, nameFrom, nameTo, email } = call.body;
		const { code, freeThresholds } = settingsOf(cart.country).giftcard;
		const { min, max } = freeThresholds;
		const value = Number(amount);
		// Text such as "50" passes, as `Number` converts it. A missing amount becomes NaN, which
		// is no integer, and so fails. Both limits are included.
		const isOffered =
			Number.isInteger(value) && value >= min.value && value <= max.value;
		// Each field gets either false or a message, so one answer can name several wrong fields.
		// This has to come before `addTo`, which stores the values as they are.
		checkForm(call, {
			amountText: !isOffered && AMOUNT,
			nameFrom: !nameFrom && MISSING,
			nameTo: !nameTo && MISSING,
			email: emailFault(email),
		});
		// The code comes from the country's settings, and a code in the request is ignored. The
		// extra details keep each gift card on a line of its own, even when two are equal.
		const entry = addTo(cart, code, 1, {
			amount: cents(value),
			nameFrom: String(nameFrom),
			nameTo: String(nameTo),
			email: String(email),
		});
		return { entry: recordOf(cart, entry, call) };
	});

	on("PATCH /entries/:number", (cart, call, { number }) => {
		const entry = findEntry(cart, number, call);
		const quantity = quantityIn(call);
		// Only a rise is checked. With 3 in the cart and a stock of 1, going down to 2 is allowed,
		// though 2 is still too many. Otherwise a customer could not reduce a line step by step
		// after a size has run low.
		if (quantity > entry.quantity && !entry.giftCard)
			checkStock(cart, entry.sku, quantity, call);
		entry.quantity = quantity;
		return recordOf(cart, entry, call);
	});

	on("DELETE /entries/:number", (cart, call, { number }) => {
		// Goes through `carts` rather than cutting the array here, because `carts` holds the
		// setting that decides whether the other lines get new numbers.
		sandbox.carts.removeEntry(cart, findEntry(cart, number, call));
	});
}

/** Also false for gift cards: they have an endpoint of their own, which takes the recipient's name. */
function isSold(sku: string, country: string): boolean {
	// An unknown sku has no product and counts as not sold, so the caller needs no separate check.
	const product = findSize(sku)?.product;
	if (!product || !countries.includes(country)) return false;
	if (product.category.code === GIFT_CARDS) return false;
	return product.isSoldOnline && isSoldIn(country, product);
}

function quantityIn(call: Call): number {
	// Zero is refused, so a PATCH can't empty a line: that takes a DELETE. Fractions and missing
	// values are refused as well.
	const quantity = Number(call.body.quantity);
	if (Number.isInteger(quantity) && quantity > 0) return quantity;
	throw refusal(call, 400, {
		type: "ValidationError",
		subject: "quantity",
		message: NO_QUANTITY,
	});
}

function findEntry({ entries }: Cart, number: string, call: Call): Entry {
	const entry = entries.find(({ entryNumber }) => `${entryNumber}` === number);
	if (entry) return entry;
	throw refusal(call, 404, {
		type: "CartEntryError",
		reason: "notFound",
		subject: "entry",
		message: NO_LINE,
	});
}

function tooFew(stock: number, call: Call) {
	// Returns the error and leaves the throwing to the caller. With a stock of 0 both the reason
	// and the message change, so that nobody reads "Only 0 left".
	return refusal(call, 400, {
		type: "InsufficientStockError",
		reason: stock > 0 ? "lowStock" : "noStock",
		subject: "quantity",
		message: stock > 0 ? fewLeft(stock) : SOLD_OUT,
	});
}

function fewLeft(stock: number) {
	return {
		en: `Only ${stock} left in this size`,
		it: `Disponibilità in questa taglia: ${stock}`,
		es: `Disponibles en esta talla: ${stock}`,
	};
}
