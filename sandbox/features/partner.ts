/*
 * Sends a cart to a small web shop and sells it there. The app asks for an address, which holds
 * the language and the cart's guid. The GET page shows the goods and a button, and the button
 * posts to the same address, where the order is placed. Both pages find the cart by its guid, and
 * `sold` remembers the order's number after the sale. Links with the app's own scheme lead back.
 */
import { billOf } from "../carts/billOf";
import type { Cart } from "../carts/Cart";
import { cartRequestsOf } from "../carts/cartRequests";
import { entryRecord } from "../carts/entryRecord";
import { cents } from "../carts/prices";
import { Writer } from "../carts/Writer";
import { toLanguage } from "../catalogue/languages";
import { placeOrder } from "../checkout/placeOrder";
import { Failure } from "../http/failure";
import { Service } from "../http/service";
import { button, link, listOf, moneyPage, text } from "../payment/pages";
import type { Sandbox } from "../sandbox";
import { settingsOf } from "./country-settings/countries";

const WORDS = {
	en: {
		title: "Checkout",
		pay: "Pay",
		back: "Back to the cart",
		thanks: "Thank you for your order",
		number: "Your order number is",
		on: "Continue shopping",
		sorry: "This cart can't be bought any more",
	},
	it: {
		title: "Checkout",
		pay: "Paga",
		back: "Torna al carrello",
		thanks: "Grazie per il tuo ordine",
		number: "Il numero del tuo ordine è",
		on: "Continua lo shopping",
		sorry: "Questo carrello non può più essere acquistato",
	},
	es: {
		title: "Tramitar pedido",
		pay: "Pagar",
		back: "Volver a la cesta",
		thanks: "Gracias por tu pedido",
		number: "El número de tu pedido es",
		on: "Seguir comprando",
		sorry: "Esta cesta ya no se puede comprar",
	},
};

/** The partner that sells to other countries. Its own pages take the payment and lead back to the app. */
export default function partner(sandbox: Sandbox): void {
	const { carts, services } = sandbox;

	cartRequestsOf(sandbox)("GET /checkout/crossborder", (cart, call) => {
		const site = `${sandbox.siteOriginFor(call)}/partner`;
		return {
			redirectUrl: `${site}/${toLanguage(call.query.lang)}/${cart.guid}`,
		};
	});

	const site = new Service("/partner");
	/** The numbers of the orders, by the guids of their carts. A second tap shows the same order. */
	const sold = new Map<string, string>();
	// The guid from the address is all that identifies the cart here; no token is asked for.
	const findCart = (id: string) => carts.all.find(({ guid }) => guid === id);

	site.on("GET /:language/:cart", ({ path }, { language: code, cart: id }) => {
		const language = toLanguage(code);
		const words = WORDS[language];
		const cart = findCart(id);
		const back = link(words.back, "calvory://cart");
		// Also the page for a cart that was already sold, when it is opened again.
		if (!cart) return moneyPage(language, words.sorry, back);
		const { lines, remainingToPay } = billOf(sandbox, cart);
		const pay = `${words.pay} ${money(cart, remainingToPay, language)}`;
		// `Writer` needs a call only for its language, so a small object with the query stands in
		// for one.
		const write = new Writer(cart.country, { query: { lang: language } });
		const goods = lines.map((line): [string, string] => {
			const { product, totalPrice } = entryRecord(line, write);
			// The record holds a decimal amount, but `money` takes cents, so it is turned back
			// first.
			return [product.summary, money(cart, cents(totalPrice.value), language)];
		});
		return moneyPage(
			language,
			words.title,
			listOf(goods),
			button(pay, { action: path }, true),
			back,
		);
	});

	site.on("POST /:language/:cart", (_, { language: code, cart: id }) => {
		const language = toLanguage(code);
		const words = WORDS[language];
		const cart = findCart(id);
		try {
			const payment = { paymentMode: "creditcard" } as const;
			// The first tap finds the cart, places the order and notes its number. At the second
			// tap the cart is gone, so this line is skipped and the noted number is shown again,
			// without a second charge.
			if (cart) sold.set(id, placeOrder(sandbox, cart, payment).code);
			const code = sold.get(id);
			// Neither a cart nor an earlier sale: the catch below turns this into the page with
			// the apology.
			if (!code) throw new Failure(404, {});
			const number = text(`${words.number} ${code}`);
			const on = link(words.on, "calvory://home");
			return moneyPage(language, words.thanks, number, on);
		} catch (error) {
			// Only a `Failure`, such as a refused order, becomes a page. Other errors go on to the
			// caller.
			if (!(error instanceof Failure)) throw error;
			const back = link(words.back, "calvory://cart");
			return moneyPage(language, words.sorry, back);
		}
	});
	services.push(site);
}

/**
 * The country decides the currency, the language only how the sum is written. Amounts come in
 * cents: 39900 is written as 399 units of the currency.
 */
function money({ country }: Cart, cents: number, language: string): string {
	const { currency } = settingsOf(country);
	const format = new Intl.NumberFormat(language, {
		style: "currency",
		currency,
	});
	return format.format(cents / 100);
}
