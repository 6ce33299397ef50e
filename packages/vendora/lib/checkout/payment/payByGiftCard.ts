import context from "ambientbox";
import { requireClass } from "classbin";
import { isCartBroken } from "../../cart/flow/failedChange";
import { l } from "../../core/country/localizations";
import { covered } from "../../core/requests/covered";
import type { Failure } from "../../core/requests/failures";
import { once } from "../../core/requests/once";
import type PlaceOrder from "../PlaceOrder";
import { GIFT_CARD } from "./methods";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { place } from "./place";
import { isPaidByGiftCards, priceOf } from "./priceOf";
import { reportStep } from "./reportStep";
import { ARRIVAL_MS } from "./showOrder";

/** The shop's answer when the gift card doesn't cover the amount. */
const PAYMENT_REQUIRED = 402;

/**
 * Pays with the gift cards in the cart if they cover the amount. Otherwise asks for a gift card,
 * and fails when this card doesn't cover the amount. Returns undefined when the customer closes
 * the dialog.
 */
export function payByGiftCard(
	payment: Payment,
): Promise<PlaceOrder | undefined> {
	const cart = cartOf(payment);
	const price = priceOf(cart);
	const { state } = payment;
	reportStep({ step: 4, paymentMethodCode: GIFT_CARD.code });
	if (isPaidByGiftCards(cart))
		return payWith(payment, cart.giftCards.at(0)?.get("code"));
	return new Promise((resolve, reject) => {
		let isOpen = true;
		const finishOnce = once();
		const modal = requireClass("GiftCardModal").showModal(
			{ state, price, autoClose: false },
			(error, card) => {
				if (!card) {
					isOpen = false;
					// A payment that is under way resolves or rejects by itself.
					finishOnce(() => (error ? reject(error) : resolve(undefined)));
					return;
				}
				finishOnce(async (release) => {
					try {
						resolve(await payWith(payment, card.get("code")));
						// The page of the order moves in above the dialog.
						setTimeout(() => {
							modal.viewstack?.popView(modal, { animated: true });
						}, ARRIVAL_MS);
					} catch (failure) {
						release();
						// The dialog stays open for another gift card. But it closes when this card doesn't
						// cover the amount, when the cart is the problem, or when the shop may already have
						// made the order.
						const isOver =
							failure instanceof PaymentError ||
							isCartBroken(Object(failure)) ||
							cart.entries.someSoldOut();
						if (isOpen && !isOver) {
							context.pubsub.trigger("error", failure);
							return;
						}
						reject(failure);
						modal.close();
					}
				});
			},
		);
	});
}

function payWith(payment: Payment, code?: string): Promise<PlaceOrder> {
	const means = { paymentMethodCode: GIFT_CARD.code, code };
	return covered(async () => {
		try {
			return await place(payment, means);
		} catch (failure) {
			if ((failure as Failure).status !== PAYMENT_REQUIRED) throw failure;
			throw new PaymentError(
				l("CHECKOUT->GIFT_CARD_AMOUNT_NOT_ENOUGH"),
				"GIFT_CARD_AMOUNT_NOT_ENOUGH",
				PAYMENT_REQUIRED,
			);
		}
	}, payment.loadingScreen);
}
