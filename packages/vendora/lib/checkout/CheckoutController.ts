import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { BrowserWindow } from "platform/inAppBrowser";
import type Address from "../addresses/Address";
import { getRegionCode } from "../core/country/countryRecord";
import { createStep } from "../core/helpers/createStep";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import { type Callback, callBack } from "../core/requests/promises";
import { getUserId } from "../core/signIn/user";
import type CreditCard from "../creditCards/CreditCard";
import type PlaceOrder from "./PlaceOrder";
import { isFastCheckoutAvailable } from "./payment/fastCheckout";
import {
	CREDIT_CARD,
	findMethod,
	GIFT_CARD,
	PAID_BY_WALLET,
	PARTNER,
	type PaymentMethod,
	WALLET,
} from "./payment/methods";
import { openPartner } from "./payment/openPartner";
import { cartOf, type Payment } from "./payment/Payment";
import { payByCard } from "./payment/payByCard";
import { payByGiftCard } from "./payment/payByGiftCard";
import { payBySavedCard } from "./payment/payBySavedCard";
import { payByWallet } from "./payment/payByWallet";
import { payOnce } from "./payment/payOnce";
import { prepare } from "./payment/prepare";
import { isRead } from "./payment/readOrder";
import { recallPayment } from "./payment/recallPayment";
import { type CheckoutStep, reportStep } from "./payment/reportStep";
import { serverMustValidateCVV } from "./payment/securityCode";
import {
	getSelectedBillingAddress,
	getSelectedShippingAddress,
} from "./payment/selectedAddress";
import { tellOfOrder } from "./payment/tellOfOrder";

/** Gets the order, or no order when the customer has closed the form for a card or a gift card. */
type OrderCallback = Callback<PlaceOrder | undefined>;
type Way = (payment: Payment) => Promise<PlaceOrder | undefined>;

export interface PaymentRequest extends Payment {
	/** The id of one of the cart's payment methods. */
	paymentMethod?: string | null;
}

interface PaymentPageOptions extends Payment {
	/** Whether the page still has to ask for these consents. */
	privacy?: boolean;
	termAndConditions?: boolean;
}

interface ThankYouOptions extends Omit<Payment, "model"> {
	model?: PlaceOrder;
}

/**
 * All operations of the checkout, from the cart to the order. When a payment is interrupted,
 * the shop is asked whether it has made an order, before the customer reads that the payment
 * has failed. Each operation hides the loading screen that it has shown, also when it fails.
 */
export default class CheckoutController {
	static readonly CHECKOUT_PAYMENT_METHOD_CREDITCARD = CREDIT_CARD.code;
	static readonly CHECKOUT_PAYMENT_METHOD_BRAINTREE = WALLET.code;
	static readonly CHECKOUT_PAYMENT_METHOD_BRAINTREE_PAYPAL =
		PAID_BY_WALLET.code;
	static readonly CHECKOUT_PAYMENT_METHOD_GIFTCARD = GIFT_CARD.code;
	static readonly CHECKOUT_PAYMENT_METHOD_ESHOPWORLD = PARTNER.code;
	static readonly PayPalFlow = Object.freeze({
		Checkout: "checkout",
		Vault: "vault",
	});
	static readonly PayPalIntent = Object.freeze({
		Authorize: "authorize",
		Tokenize: "tokenize",
	});

	/** Checks that the cart can be bought, and fetches what the checkout asks for. */
	static prepareCheckout(...args: Optional<Payment, Callback>): void {
		const [options = {}, done] = readOptional(args);
		callBack(prepare(complete(options)), done);
	}

	static openCheckoutMiddleware = createStep<Payment>(
		(_context, options, next) => {
			CheckoutController.openCheckoutModal(options);
			next();
		},
	);

	/**
	 * Opens the checkout, and calls back with whether the cart was bought. Abroad it opens the
	 * partner's checkout, and calls back with its window.
	 */
	static openCheckoutModal(
		...args: Optional<Payment, Callback<unknown>>
	): void {
		const [options = {}, done] = readOptional(args);
		if (getRegionCode() === "eu") {
			CheckoutController.openEShopWorld(done);
			return;
		}
		const { loadingScreen: _, ...given } = complete(options);
		CheckoutController.prepareCheckout(options, (error) => {
			if (error) done(error);
			else requireClass("CheckoutModal").showModal(given, done);
		});
	}

	static openCheckoutPaymentPage(options: PaymentPageOptions = {}): void {
		const { loadingScreen: _, ...given } = complete(options);
		const viewstack = given.state?.get("viewstack");
		const page = create("PaymentCheckoutPage", given);
		viewstack?.pushView(page, { animated: true });
	}

	/**
	 * Pays for a copy of the cart. Calls back twice after a purchase: when the order
	 * shows, and when there is a new cart. Does nothing while another payment is under way.
	 */
	static payCart(
		{ paymentMethod, ...options }: PaymentRequest,
		done: Callback = () => {},
	): void {
		const { model, ...others } = complete(options);
		if (!paymentMethod)
			throw new Error("Cannot proceed with checkout without a paymentMethod!");
		if (!model) throw new Error("Cannot proceed with checkout without a cart!");
		const means = findMethod(paymentMethod)?.means;
		if (!means) throw new Error("Invalid payment method");
		const payment = { ...others, model: model.clone() };
		const work = payOnce(payment, paymentMethod, ways[means], (order) =>
			confirm(order, payment, () => queueMicrotask(done)),
		);
		callBack(work, done);
	}

	/**
	 * Called after the app was closed during a payment. Tells the customer if the payment has
	 * led to an order.
	 */
	static recallPayment(): Promise<void> {
		return recallPayment();
	}

	static payWithBraintree(...args: Optional<Payment, OrderCallback>): void {
		pay(payByWallet, args);
	}

	static isFastCheckoutAvailable(): boolean {
		return isFastCheckoutAvailable();
	}

	/** `card` is the favourite by default. */
	static serverMustValidateCVV(card?: CreditCard): boolean {
		return serverMustValidateCVV(card);
	}

	static payWithCreditCardFastCheckout(options: Payment): Promise<PlaceOrder> {
		return payBySavedCard({ loadingScreen: false, ...options });
	}

	static payWithCreditCard(...args: Optional<Payment, OrderCallback>): void {
		const [options = {}, done] = readOptional(args);
		callBack<PlaceOrder | undefined>(payWithCard(complete(options)), done);
	}

	/** Pays with the saved card, unless there is none or its security code is missing. Then it asks for a card. */
	static payWithCreditCardAsync(
		options: Payment = {},
	): Promise<PlaceOrder | undefined> {
		const payment = complete(options);
		const isKnown =
			!payment.asksForCard &&
			isFastCheckoutAvailable() &&
			(payment.cvv || !serverMustValidateCVV(payment.card));
		return isKnown ? payBySavedCard(payment) : payByCard(payment);
	}

	static payWithGiftCard(...args: Optional<Payment, OrderCallback>): void {
		pay(payByGiftCard, args);
	}

	static openThankYouPage(
		{ model, state = context.state, ...others }: ThankYouOptions,
		done: () => void = () => {},
	): void {
		if (!model)
			throw new Error(
				"Cannot initialize the ThankYouPage without a PlaceOrder model",
			);
		const ThankYouPage = requireClass("ThankYouPage");
		const page = new ThankYouPage({ ...others, state, model });
		page.open();
		done();
	}

	static trackCheckoutStep(step: CheckoutStep): void {
		reportStep(step);
	}

	static getSelectedShippingAddress(): Address | undefined {
		return getSelectedShippingAddress();
	}

	static getSelectedShippingAddressId() {
		return getSelectedShippingAddress()?.id;
	}

	static getSelectedBillingAddress(): Address | undefined {
		return getSelectedBillingAddress();
	}

	static getSelectedBillingAddressId() {
		return getSelectedBillingAddress()?.id;
	}

	static openEShopWorld(
		...args: Optional<Payment, Callback<BrowserWindow>>
	): void {
		const [, done] = readOptional(args);
		callBack(openPartner(), done);
	}
}

const ways: Record<NonNullable<PaymentMethod["means"]>, Way> = {
	card: payWithCard,
	wallet: payByWallet,
	giftCard: payByGiftCard,
};

/**
 * Throws at once when there is no cart, because that is a mistake of the caller and no failed
 * payment.
 */
function pay(way: Way, args: Optional<Payment, OrderCallback>): void {
	const [options = {}, done] = readOptional(args);
	const payment = complete(options);
	cartOf(payment);
	callBack<PlaceOrder | undefined>(way(payment), done);
}

/** Pays with a card. If that fails, the error gets the code by which callers recognise a failed payment by card. */
async function payWithCard(payment: Payment): Promise<PlaceOrder | undefined> {
	try {
		return await CheckoutController.payWithCreditCardAsync(payment);
	} catch (failure) {
		throw Object.assign(Object(failure), {
			code: "CYBERSOURCE_PAYMENT_ERROR",
		});
	}
}

function complete<Options extends Payment>(options: Options) {
	const { cart, state } = context;
	return { state, model: cart, loadingScreen: true, ...options };
}

/**
 * Shows the order. If a link or a message has closed the checkout during the payment, it opens
 * again. If the page of the order can't be shown, a dialog tells the customer about it.
 */
function confirm(order: PlaceOrder, payment: Payment, done: () => void): void {
	const { state } = payment;
	const { owner = env.API_USER_ANONYMOUS } = cartOf(payment);
	const isClosed = state?.get("viewstack")?.el?.isConnected === false;
	if (isRead(order) && (!isClosed || owner === getUserId())) {
		try {
			if (isClosed)
				requireClass("CheckoutModal").showModal({ model: order.cart, order });
			else CheckoutController.openThankYouPage({ state, model: order });
			done();
			return;
		} catch (mistake) {
			queueMicrotask(() => {
				throw mistake;
			});
		}
	}
	tellOfOrder(order, state);
	done();
}
