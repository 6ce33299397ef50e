/*
 * Charges a saved card with a single request, without a browser window. The means of payment are
 * fixed first, then the cart is checked, and only then is the charge sent. A failed charge goes
 * through recovery, and what still fails is announced and thrown on. The saved cards are fetched
 * again either way.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import { covered } from "../../core/requests/covered";
import type { Failure } from "../../core/requests/failures";
import { request } from "../../core/requests/promises";
import type PlaceOrder from "../PlaceOrder";
import { checkCart } from "./checkCart";
import { findOrderCode } from "./findOrderCode";
import { CREDIT_CARD } from "./methods";
import { cartOf, type Payment } from "./Payment";
import { readOrder } from "./readOrder";
import { recoverOrderAfterRequest } from "./recoverOrder";
import { serverMustValidateCVV } from "./securityCode";
import { noteSentPayment } from "./sentPayment";

interface Answer {
	order?: { code?: string };
}

/** Pays with the saved card. Raises "error" itself when that fails. */
export async function payBySavedCard(payment: Payment): Promise<PlaceOrder> {
	const means = findMeans(payment);
	try {
		return await covered(async () => {
			await checkCart(payment);
			return charge(payment, means);
		}, payment.loadingScreen);
	} catch (failure) {
		context.pubsub.trigger("error", failure);
		throw failure;
	} finally {
		// The card may have been removed on another device.
		requireClass("CreditCardsController").fetch({ silent: true });
	}
}

/** Finds the card before the first wait. Later, another card may be the favourite. */
function findMeans(payment: Payment) {
	const { creditCards } = context.collections;
	// The favourite steps in only when the payment's card is undefined; a null card stays null.
	const { card = creditCards?.getFavorite(), cvv } = payment;
	const cardPk = card?.get("cardPk");
	return serverMustValidateCVV(card)
		? ({ cardPk, cvvVerified: "true", issueNumber: cvv } as const)
		: ({ cardPk, cvvVerified: "false" } as const);
}

async function charge(
	payment: Payment,
	means: ReturnType<typeof findMeans>,
): Promise<PlaceOrder> {
	const { guestUser } = payment;
	const cart = cartOf(payment);
	// Has to precede the request: if the answer gets lost, the note still tells of the payment.
	noteSentPayment(cart);
	try {
		const record = create("FastCheckoutPayment", means, { cart });
		const answer = await request<Answer | null>((handlers) =>
			record.save(null, handlers),
		);
		// The answer may be null or lack a code, and then the code is looked up for the cart.
		const code = answer?.order?.code ?? (await findOrderCode(cart));
		// Returned without await, so a rejection while reading the order passes by the catch
		// below.
		return readOrder(
			create(
				"PlaceOrder",
				{ paymentMethodCode: CREDIT_CARD.code, code },
				{ cart, guestUser },
			),
		);
	} catch (failure) {
		return recoverOrderAfterRequest(
			payment,
			CREDIT_CARD.code,
			failure as Failure,
		);
	}
}
