/*
 * Asks for a card in a dialog, then posts it together with the cart's signed fields from a page of
 * the app in a browser window. The state in which that window ends decides what follows. With an
 * order code, the order is read directly. Otherwise recoverOrder gets the fitting error and is
 * told whether the result is unclear, because money may have moved without an answer.
 */
import { create, requireClass } from "classbin";
import type { State as Screens } from "paneworks";
import type Cart from "../../cart/Cart";
import { l } from "../../core/country/localizations";
import { windowFixer } from "../../core/device/windowFixer";
import { covered } from "../../core/requests/covered";
import { answerOf } from "../../core/requests/promises";
import type { CardEntry } from "../../creditCards/CreditCardCyberSource";
import type CyberSourceFields from "../../creditCards/CyberSourceFields";
import type PlaceOrder from "../PlaceOrder";
import { checkCart } from "./checkCart";
import { checkShortage } from "./checkShortage";
import { CREDIT_CARD } from "./methods";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { priceOf } from "./priceOf";
import {
	createUnclearError,
	readNamedOrder,
	recoverOrder,
} from "./recoverOrder";
import { reportStep } from "./reportStep";
import { noteSentPayment, noteUnclearResult } from "./sentPayment";
import { awaitOrder } from "./windows/awaitOrder";
import { getPaymentOptions } from "./windows/browserOptions";
import {
	cardCourse,
	readerOf,
	readOrderCode,
	type State,
} from "./windows/cardCourse";
import { type Ending, followWindow } from "./windows/followWindow";
import { toAppPage } from "./windows/places";

/** Runs in the gateway's page: a gateway that refuses the request says so in the page's title alone. */
const CHECK = `setTimeout(() => {
	const message = document.title;
	if (message !== "403 - Forbidden") return;
	const text = JSON.stringify({ status: "error", message });
	webkit.messageHandlers.inAppBrowser.postMessage(text);
}, 10);`;

/**
 * Asks for a card, and lets the gateway charge it. Returns undefined when the customer closes the
 * form. The card's data is sent to the gateway alone.
 */
export async function payByNewCard(
	payment: Payment,
): Promise<PlaceOrder | undefined> {
	const cart = cartOf(payment);
	const { guestUser, loadingScreen } = payment;
	reportStep({ step: 4, paymentMethodCode: CREDIT_CARD.code });
	const card = await askForCard(payment.state, priceOf(cart));
	// Nothing has been sent at this point, so leaving needs no recovery.
	if (!card) return undefined;
	return covered(async () => {
		// A cart that fails this check ends the payment before the signed fields are fetched and
		// before a window opens.
		await checkCart(payment);
		const signed = await answerOf<CyberSourceFields>((done) =>
			cart.retriveCreditCardFieldsForPayment(done),
		);
		const { state, from, event } = await sendCard(cart, signed.toJSON(), card);
		const code = readOrderCode(event.url);
		// An "ordered" state without a readable code goes on to the recovery below, where it
		// counts as done by the bank.
		if (state === "ordered" && code) {
			const attributes = { paymentMethodCode: CREDIT_CARD.code, code };
			return readNamedOrder(
				create("PlaceOrder", attributes, { cart, guestUser }),
			);
		}
		const isCutShort = state === "broken" || state === "closed";
		const hasFailed = state === "declined" || state === "lost";
		// The bank or the shop can finish a payment although no page has told its end.
		if (isCutShort || state === "lost") noteUnclearResult();
		// The state before the end matters. Closed while "returning" counts as done by the bank
		// and gets the unclear error. Closed while "asking" is neither done nor unclear. Closed in
		// another state is unclear, but keeps the ordinary payment error.
		const isBankDone =
			state === "ordered" || (isCutShort && from === "returning");
		const isUnclear = isBankDone || (isCutShort && from !== "asking");
		const failure = isBankDone
			? createUnclearError()
			: new PaymentError(getReason(state));
		try {
			return await recoverOrder(payment, CREDIT_CARD.code, failure, isUnclear);
		} catch (reason) {
			// Only a declined or lost payment is checked for a shortage. If checkShortage throws,
			// its error takes the place of the reason.
			if (hasFailed) await checkShortage(cart);
			throw reason;
		}
	}, loadingScreen);
}

function askForCard(
	screens: Screens | undefined,
	price: string,
): Promise<Required<CardEntry> | undefined> {
	return answerOf((done) => {
		const modal = requireClass("CreditCardModal").showModal(
			{ state: screens, price, autoClose: false },
			(error, card) => {
				// The card is read before clear(), since afterwards its data would be gone.
				// Without a card, undefined is passed on, which payByNewCard takes as a closed
				// form. The dialog has autoClose off, so it is closed here.
				done(error, card?.toJSON());
				card?.clear();
				modal.close();
			},
		);
	});
}

/** Opens the page of the app that sends the card to the gateway, and waits for the result. */
async function sendCard(
	cart: Cart,
	signed: Record<string, string>,
	card: Required<CardEntry>,
): Promise<Ending<State>> {
	const file = env.CYBERSOURCE_EXTERNAL_FILE;
	const own = toAppPage(file);
	const gateway = env.CYBERSOURCE_URL_SILENT_PAY;
	// A missing field becomes an empty string, so the list keeps two entries, the cancel page
	// first.
	const returns = [
		"override_custom_cancel_page",
		"override_custom_receipt_page",
	].map((name) => signed[name] ?? "");
	const options = getPaymentOptions({ isForgetful: true });
	const page = windowFixer.open(file, "_blank", options);
	if (!page) throw new PaymentError(l("CHECKOUT->CREDIT_CART_FAILURE"));
	const execute = (code: string) => page.executeScript?.({ code });
	return followWindow(page, {
		course: cardCourse,
		begin: "opening",
		read: readerOf({ own, gateway, returns }),
		acts: {
			run() {
				// Noted before the script runs, so that a payment is on record even if the app
				// ends while the card is being posted.
				noteSentPayment(cart);
				// Encoded twice: the first pass makes JSON, the second turns that text into a
				// string literal for the script. {"a":"1"} thus arrives in the page's function as
				// one string argument.
				const fields = JSON.stringify(toFields(signed, card));
				execute(
					`postToCybersource(${JSON.stringify(gateway)}, ${JSON.stringify(fields)})`,
				);
			},
			check: () => execute(CHECK),
		},
		meanwhile: { returning: (signal) => awaitOrder(cart, signal) },
	});
}

/** Joins the fields for the gateway. When two of them have the same name, the later one counts. */
function toFields(
	signed: Record<string, string>,
	card: Required<CardEntry>,
): object {
	// Takes payment_token out, so it isn't posted with the rest.
	const { payment_token: _, ...fields } = signed;
	return {
		...fields,
		...card,
		customer_browser_screen_width: innerWidth,
		customer_browser_screen_height: innerHeight,
	};
}

/**
 * "ordered" doesn't get here, because payByNewCard uses the unclear error for it. States without a
 * text of their own share the last one.
 */
function getReason(state: State): string {
	if (state === "forbidden") return l("CHECKOUT->CYBERSOURCE_ERROR_FORBIDDEN");
	if (state === "closed") return l("CHECKOUT->IN_APP_BROWSER_EXIT_PAYMENT");
	return l("CHECKOUT->CREDIT_CART_FAILURE");
}
