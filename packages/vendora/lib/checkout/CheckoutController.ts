import { create, requireClass } from "classbin";
import type { BrowserWindow } from "platform/inAppBrowser";
import type Address from "../addresses/Address";
import { getRegionCode } from "../core/country/countryRecord";
import { createStep } from "../core/helpers/createStep";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import { type Callback, callBack } from "../core/requests/promises";
import type CreditCard from "../creditCards/CreditCard";
import type PlaceOrder from "./PlaceOrder";
import { isFastCheckoutAvailable } from "./payment/fastCheckout";
import {
	CREDIT_CARD,
	GIFT_CARD,
	PAID_BY_WALLET,
	PARTNER,
	WALLET,
} from "./payment/methods";
import { openPartner } from "./payment/openPartner";
import { complete, type Payment } from "./payment/Payment";
import { payByGiftCard } from "./payment/payByGiftCard";
import { payBySavedCard } from "./payment/payBySavedCard";
import { payByWallet } from "./payment/payByWallet";
import {
	type PaymentRequest,
	payByCard,
	payCart,
	type Way,
} from "./payment/payCart";
import { prepare } from "./payment/prepare";
import { recallPayment } from "./payment/recallPayment";
import { type CheckoutStep, reportStep } from "./payment/reportStep";
import { serverMustValidateCVV } from "./payment/securityCode";
import {
	getSelectedBillingAddress,
	getSelectedShippingAddress,
} from "./payment/selectedAddress";
import { openThankYouPage, type ThankYouOptions } from "./payment/showOrder";

/** Gets the order, or no order when the customer has closed the form for a card or a gift card. */
type OrderCallback = Callback<PlaceOrder | undefined>;

interface PaymentPageOptions extends Payment {
	/** Whether the page still has to ask for these consents. */
	privacy?: boolean;
	termAndConditions?: boolean;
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
		create("PaymentCheckoutPage", given).open();
	}

	/** Pays for the cart. Does nothing while another payment is under way. */
	static payCart(request: PaymentRequest, done?: Callback): void {
		payCart(request, done);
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
		pay(payByCard, args);
	}

	static payWithCreditCardAsync(
		options: Payment = {},
	): Promise<PlaceOrder | undefined> {
		return payByCard(complete(options));
	}

	static payWithGiftCard(...args: Optional<Payment, OrderCallback>): void {
		pay(payByGiftCard, args);
	}

	static openThankYouPage(options: ThankYouOptions, done?: () => void): void {
		openThankYouPage(options);
		done?.();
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

/** Pays by one way alone, and doesn't show the order. */
function pay(way: Way, args: Optional<Payment, OrderCallback>): void {
	const [options = {}, done] = readOptional(args);
	callBack<PlaceOrder | undefined>(way(complete(options)), done);
}
