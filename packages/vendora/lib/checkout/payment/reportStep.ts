import context from "ambientbox";
import { amountOf } from "../../core/helpers/money";
import { safeMathOperation } from "../../core/helpers/safeMathOperation";
import type PlaceOrder from "../PlaceOrder";
import { isFastCheckoutAvailable } from "./fastCheckout";

export interface CheckoutStep {
	/**
	 * The number of the step: 1 is the cart, 2 the addresses, 3 the ways to pay, 4 the payment,
	 * 5 the order.
	 */
	step: number;
	/** The order, only for step 5. */
	order?: PlaceOrder;
	paymentMethodCode?: string;
}

/** The names of the events for the steps before the order. */
const EVENTS = {
	2: ["cart_step1_ecommerce", "cart_step1"],
	3: ["cart_step2_ecommerce", "cart_step2"],
	4: ["cart_step3_ecommerce", "cart_step3"],
} as const;

const FAST_CHECKOUT = [
	"cart_step_fast_checkout_begin_checkout",
	"cart_step_fast_checkout",
] as const;

/** Tells the analysts how far the customer has come. */
export function reportStep({
	step,
	order,
	paymentMethodCode,
}: CheckoutStep): void {
	const { pubsub } = context;
	if (step === 5 && order) {
		reportPurchase(order);
		return;
	}
	if (step !== 2 && step !== 3 && step !== 4) return;
	const { giftcards, coupon, promo, fidelity, products, cartTotal } = (
		order?.cart ?? context.cart
	).prepareCheckoutAnalyticsData();
	const isFast = step === 2 && isFastCheckoutAvailable();
	const [whole, short] = isFast ? FAST_CHECKOUT : EVENTS[step];
	const report = {
		step,
		giftcards,
		coupon,
		promo,
		fidelity,
		...(paymentMethodCode && { paymentMethodCode }),
		products,
		value: cartTotal,
	};
	pubsub.trigger("analytics", whole, report);
	pubsub.trigger("analytics", short, report);
}

/** Reports the goods of the cart that was paid. The cart on the screen may be empty by now. */
function reportPurchase(order: PlaceOrder): void {
	const { cache, cart, pubsub } = context;
	const { algoliaIndexUsed, algoliaQueryID, ...sold } =
		order.cart.prepareCheckoutAnalyticsData();
	const { giftcards, coupon, promo, products } = sold;
	const { totalPrice, totalTax, deliveryCost } = order.attributes;
	const points = sold.fidelity.value;
	const fidelity = { value: points === null ? null : Number(points) };
	const report = {
		step: 5,
		giftcards,
		coupon,
		promo,
		fidelity,
		products,
		transactionId: order.get("code") ?? "",
		affiliation: "",
		value: safeMathOperation(amountOf(totalPrice), giftcards.total, "-"),
		tax: amountOf(totalTax),
		shipping: amountOf(deliveryCost),
		currency: totalPrice?.currencyIso ?? "",
		paymentMethod: order.get("paymentMethodCode") ?? "",
		shippingMethod: order.cart.deliveryMethod.get("name") ?? "",
		algoliaIndexUsed,
		algoliaQueryID,
	};
	cache.set("lastAlgoliaIndexUsed", null);
	cache.set("lastAlgoliaQueryID", null);
	pubsub.trigger("analytics", "purchase", report);
	pubsub.trigger("analytics", "cart_thank_you_page", report);
	order.cart.flushClearedData();
	cart.flushClearedData();
}
