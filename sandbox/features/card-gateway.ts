import { randomUUID } from "node:crypto";
import { billOf } from "../carts/billOf";
import { cartRequestsOf } from "../carts/cartRequests";
import { toLanguage } from "../catalogue/languages";
import { placeOrder } from "../checkout/placeOrder";
import type { Call } from "../http/call";
import { Failure } from "../http/failure";
import { ORIGIN } from "../http/origin";
import { Service } from "../http/service";
import { button, moneyPage, redirectPage, text } from "../payment/pages";
import { isSigned, sign } from "../payment/signature";
import { resultOf } from "../payment/testCards";
import type { Sandbox } from "../sandbox";
import { settingsOf } from "./country-settings/countries";

type Fields = Record<string, string>;

const APP = "calvory://site/checkout";

const BANK = {
	en: {
		title: "Is it you?",
		ask: "Your bank asks you to confirm this payment:",
		yes: "Confirm",
		no: "Cancel",
	},
	it: {
		title: "Sei tu?",
		ask: "La tua banca ti chiede di confermare questo pagamento:",
		yes: "Conferma",
		no: "Annulla",
	},
	es: {
		title: "¿Eres tú?",
		ask: "Tu banco te pide que confirmes este pago:",
		yes: "Confirmar",
		no: "Cancelar",
	},
};

/**
 * The gateway that charges cards. The shop signs the amount, and the app's page adds the
 * card's data. The gateway then sends the customer back to the shop, which makes the order
 * and opens the app.
 */
export default function cardGateway(sandbox: Sandbox): void {
	const { carts, controls, orders, services } = sandbox;
	/** Payments that wait until the customer has confirmed them to the bank. */
	const waiting = new Map<string, Fields>();

	cartRequestsOf(sandbox)("GET /checkout/cc/fields", (cart, call) => {
		// `ORIGIN` would be replaced after the signature, which would then be wrong.
		const origin = sandbox.siteOriginFor(call);
		const fields = sign({
			access_key: "sandbox",
			profile_id: "sandbox",
			transaction_uuid: randomUUID(),
			transaction_type: "authorization",
			payment_method: "card",
			locale: toLanguage(call.query.lang),
			reference_number: cart.code,
			amount: amountOf(cart.code),
			currency: settingsOf(cart.country).currency,
			override_custom_receipt_page: `${origin}/site/card-receipt`,
			override_custom_cancel_page: `${origin}/site/card-cancelled`,
		});
		return { ...fields, payment_token: randomUUID() };
	});

	function amountOf(code: string): string {
		const cart = carts.all.find((cart) => cart.code === code);
		return cart ? (billOf(sandbox, cart).remainingToPay / 100).toFixed(2) : "";
	}

	const gateway = new Service("/silent");
	gateway.on("POST /pay", ({ body }) => {
		const result = resultOf(body.card_number);
		if (result === "forbidden" || !isSigned(body))
			throw new Failure(403, moneyPage("en", "403 - Forbidden"));
		const { card_number: _, card_cvn: __, ...fields } = body as Fields;
		return result === "asks its bank"
			? askCustomer(fields)
			: decide(fields, result === "pays");
	});
	gateway.on("POST /bank", ({ body }) => {
		const fields = waiting.get(String(body.payment));
		waiting.delete(String(body.payment));
		if (fields && body.answer === "yes") return decide(fields, true);
		return redirectPage({ action: `${ORIGIN}/site/card-cancelled` });
	});

	function askCustomer(fields: Fields): string {
		const payment = randomUUID();
		waiting.set(payment, fields);
		const language = toLanguage(fields.locale);
		const words = BANK[language];
		const answer = (answer: string) => ({
			action: `${ORIGIN}/silent/bank`,
			fields: { payment, answer },
		});
		return moneyPage(
			language,
			words.title,
			text(`${words.ask} ${fields.amount} ${fields.currency}, Calvory`),
			button(words.yes, answer("yes"), true),
			button(words.no, answer("no")),
		);
	}

	/** Sends the signed decision to the shop, through the customer's browser. */
	function decide(payment: Fields, isAccepted: boolean): string {
		const { reference_number = "", amount = "" } = payment;
		const fields = sign({
			decision: isAccepted ? "ACCEPT" : "DECLINE",
			reference_number,
			amount,
		});
		const { override_custom_receipt_page: action = "" } = payment;
		return redirectPage({ action, fields });
	}

	/** How long the shop's first page waits before it leads to the one that makes the order. */
	let wayBackMs = 0;
	controls.on("PUT /way-back", ({ body }) => {
		wayBackMs = Number(body.delayMs);
	});

	const site = new Service("/site");
	site.on("POST /card-receipt", (call) => {
		if (wayBackMs === 0) return finish(call);
		const fields = call.body as Fields;
		return redirectPage(
			{ action: `${ORIGIN}/site/card-order`, fields },
			wayBackMs,
		);
	});
	site.on("POST /card-order", finish);
	site.on("POST /card-cancelled", () =>
		redirectPage(`${APP}/failure`, wayBackMs),
	);
	services.push(gateway, site);

	function finish(call: Call): string {
		const order = isSigned(call.body) ? orderOf(call) : undefined;
		return redirectPage(
			order
				? `${APP}/multi/order-confirmation?order=${order}`
				: `${APP}/failure`,
		);
	}

	/**
	 * Makes the order, or finds the one that an earlier request has made. Undefined when nothing
	 * is charged: the payment was refused, or something has sold out.
	 */
	function orderOf({ body }: Call): string | undefined {
		const { decision, reference_number, amount } = body;
		const known = orders.findByCart(String(reference_number));
		if (known) return known.code;
		const cart = carts.all.find(({ code }) => code === reference_number);
		const isPaid =
			decision === "ACCEPT" && amount === amountOf(String(cart?.code));
		if (!cart || !isPaid) return undefined;
		try {
			return placeOrder(sandbox, cart, { paymentMode: "creditcard" }).code;
		} catch (error) {
			if (error instanceof Failure) return undefined;
			throw error;
		}
	}
}
