/*
 * Connects the requests of the checkout to the cart, the bill, the wallet and the orders. Handlers
 * registered through on receive the cart of the request, while the confirmation goes to the
 * gateway directly because it works on a finished order. The three payments follow one pattern:
 * they run their own checks, throw a refusal if one fails, and otherwise leave the rest to
 * placeOrder. Amounts are recalculated with billOf at the moment of payment, so a cart that has
 * changed since is judged by its present total.
 */
import { randomUUID } from "node:crypto";
import { billOf } from "../carts/billOf";
import { cartRequestsOf } from "../carts/cartRequests";
import { findGiftCard } from "../carts/findGiftCard";
import type { Texts } from "../catalogue/languages";
import { checkStock } from "../checkout/checkStock";
import { confirmationRecord } from "../checkout/confirmationRecord";
import { placeOrder } from "../checkout/placeOrder";
import { newAddressId } from "../customers/addressBook";
import type { Address } from "../customers/Customer";
import { emailFault } from "../customers/emails";
import { ownerOf } from "../customers/ownRecords";
import { checkForm, refusal } from "../customers/refuse";
import { USER } from "../gateway/paths";
import type { Call } from "../http/call";
import type { Order } from "../orders/Order";
import type { Sandbox } from "../sandbox";

const CARD_GONE = {
	en: "This card is no longer saved",
	it: "Questa carta non è più salvata",
	es: "Esta tarjeta ya no está guardada",
};

const WRONG_CODE = {
	en: "The security code isn't right",
	it: "Il codice di sicurezza non è corretto",
	es: "El código de seguridad no es correcto",
};

const PRICE_HAS_RISEN = {
	en: "The total has risen: check it before you pay",
	it: "Il totale è aumentato: controllalo prima di pagare",
	es: "El total ha subido: compruébalo antes de pagar",
};

const TOO_LITTLE = {
	en: "There isn't enough left on this gift card",
	it: "Il credito di questa Carta Regalo non basta",
	es: "El saldo de esta Tarjeta Regalo no es suficiente",
};

const NOT_APPROVED = {
	en: "The wallet hasn't approved this payment",
	it: "Il wallet non ha approvato questo pagamento",
	es: "El monedero no ha aprobado este pago",
};

const NO_ORDER = {
	en: "We find no order of yours with this number",
	it: "Non troviamo un tuo ordine con questo numero",
	es: "No encontramos ningún pedido tuyo con este número",
};

/** The checkout: the check of the stock, the ways to pay, the payment and the confirmation. */
export default function checkout(sandbox: Sandbox): void {
	const { customers, gateway, orders, wallet } = sandbox;
	const on = cartRequestsOf(sandbox);

	on("GET /authorization", (cart, call) => checkStock(sandbox, cart, call));

	/* A gift card can't pay for another gift card. */
	on("GET /paymentmethods", ({ entries }) => ({
		paymentModes: [
			{ code: "creditcard", enabled: true },
			{ code: "braintree", enabled: true },
			{
				code: "giftcard",
				enabled: !entries.some(({ giftCard }) => giftCard),
			},
		],
	}));

	/* A guest who changes something sends all addresses again: they replace the earlier ones. */
	on("POST /guest", (cart, call) => {
		const { shippingAddress, billingAddress } = call.body;
		// Object() turns a missing address into an empty object, so the email is simply undefined
		// and reported as a fault of the form instead of crashing the destructuring.
		const { email } = Object(shippingAddress);
		checkForm(call, { email: emailFault(email) });
		// Emptied only after the form has passed the check, so a refused form leaves the earlier
		// addresses in place.
		cart.addresses = [];
		// Stores an address on the cart and returns its new id, or undefined if none was sent. The
		// id is written after the spread, so one that came with the request is replaced.
		const keep = (address: unknown): string | undefined => {
			if (!address) return undefined;
			const record: Address = { ...address, id: newAddressId() };
			cart.addresses.push(record);
			return record.id;
		};
		cart.shippingAddress = keep(shippingAddress);
		cart.billingAddress = keep(billingAddress);
		return { customerID: randomUUID() };
	});

	on("POST /checkout/fastcheckout", (cart, call) => {
		const { cardPk, cvvVerified, issueNumber } = call.body;
		// An owner without a customer record has no cards, and the empty list leads to the refusal
		// below.
		const cards = customers.find(cart.owner)?.creditCards ?? [];
		if (!cards.some((card) => card.cardPk === cardPk))
			throw refuse(call, "cardPk", CARD_GONE);
		// The code is examined only when cvvVerified is the text "true". It must then be 3 or 4
		// digits: "123" passes, while "12a" fails, and so does a missing code, which String()
		// turns into "undefined".
		if (cvvVerified === "true" && !/^\d{3,4}$/.test(String(issueNumber)))
			throw refuse(call, "issueNumber", WRONG_CODE);
		// A cart without a seen amount gets an infinite one, which no total can exceed. With 39900
		// seen, a total of 39900 passes and 39901 is refused.
		const { seenAmount = Number.POSITIVE_INFINITY } = cart;
		if (billOf(sandbox, cart).remainingToPay > seenAmount)
			throw refuse(call, "cart", PRICE_HAS_RISEN);
		return placed(
			placeOrder(sandbox, cart, { paymentMode: "creditcard", call }),
		);
	});

	on("POST /checkout/braintree", (cart, call) => {
		// Has to run before the wallet is used: a sold-out size then stops the payment while the
		// approval is still unused, and the customer can pay with it after changing the cart.
		checkStock(sandbox, cart, call);
		const { remainingToPay } = billOf(sandbox, cart);
		if (!wallet.use(call.body.authorizationId, remainingToPay))
			throw refuse(call, "authorizationId", NOT_APPROVED);
		const paymentMode = "braintree_paypal";
		return placed(placeOrder(sandbox, cart, { paymentMode, call }));
	});

	on("POST /checkout/giftcard", (cart, call) => {
		checkStock(sandbox, cart, call);
		const card = findGiftCard(sandbox, call, call.body.code);
		// The test for presence keeps a card that is sent twice from being listed twice. The card
		// is added before the total is checked, because the bill has to include it, and it stays
		// on the cart after a refusal so that another way to pay can cover the rest.
		if (!cart.giftCards.includes(card.code)) cart.giftCards.push(card.code);
		// Status 402 sets this case apart from the other refused payments, which use 400. With
		// 180.50 on the card and a total of 399, the customer gets it and still owes 218.50.
		if (billOf(sandbox, cart).remainingToPay > 0)
			throw refuse(call, "code", TOO_LITTLE, 402);
		return placed(placeOrder(sandbox, cart, { paymentMode: "giftcard", call }));
	});

	/* A guest only needs the number of the order; a customer must also prove to be its owner. */
	gateway.on(
		`GET ${USER}/orders/:code/orderconfirmation`,
		(call, { code, user }) => {
			const customer = ownerOf(sandbox, call, user);
			const order = orders.find(code);
			// For a guest, customer is undefined, so only an order without an owner matches. A
			// customer needs both the order's email and the matching id_token.
			const isKnown =
				order?.owner === customer?.record.email &&
				(!customer || call.query.id_token === customer.record.customerId);
			// The test for a missing order is needed on its own: for a guest, a missing order also
			// has an undefined owner and would pass as known. Missing and foreign orders get the
			// same 404, so the answer doesn't tell them apart.
			if (!order || !isKnown) throw refuse(call, "code", NO_ORDER, 404);
			return { status: "OK", order: confirmationRecord(order, call) };
		},
	);
}

function placed({ code }: Order) {
	return { order: { id: code, code } };
}

/**
 * Only builds the refusal; the callers throw it. Most leave the status at 400.
 */
function refuse(call: Call, subject: string, message: Texts, status = 400) {
	return refusal(call, status, { type: "PaymentError", subject, message });
}
