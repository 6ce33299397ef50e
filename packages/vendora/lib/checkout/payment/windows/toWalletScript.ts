/*
 * Turns the cart, the amount and the shop's settings into JavaScript text. The values become
 * globals of the page before "loadComplete" is raised, so its listener finds them in place.
 */
import context from "ambientbox";
import type Cart from "../../../cart/Cart";
import { l } from "../../../core/country/localizations";

/** The script that tells the wallet's page what is to be paid, and starts it. */
export function toWalletScript(cart: Cart, amount: number): string {
	const key = context.countrySettings?.get("braintreeTokenizationKey");
	const values = {
		CLIENT_AUTHORIZATION: key || env.BRAINTREE_AUTH_TOKEN,
		BRAINTREE_ERROR: "error",
		BRAINTREE_CANCELLED: "cancelled",
		BRAINTREE_SDK_URL: env.BRAINTREE_SDK_URL,
		currency: cart.getCurrency(),
		amount,
		intent: "authorize",
		completePaymentDescription: l(
			"CHECKOUT->BRAINTREE_COMPLETE_PAYMENT_DESCRIPTION",
		),
		shippingAddress: describeAddress(cart),
	};
	// JSON leaves out undefined values, so an address whose `line2` is undefined sends no `line2`.
	return `Object.assign(window, ${JSON.stringify(values)});
window.dispatchEvent(new Event("loadComplete"));`;
}

function describeAddress({ shippingAddress }: Cart) {
	const address = shippingAddress.attributes;
	const { country } = address;
	// The country is either an object or the code itself: { isocode: "it" } and "it" both end as
	// "IT".
	const code = typeof country === "object" ? country.isocode : country;
	return {
		recipientName: `${address.firstName ?? ""} ${address.lastName ?? ""}`,
		line1: address.line1,
		line2: address.line2,
		city: address.town,
		countryCode: code?.toUpperCase(),
		postalCode: address.postalCode,
		state: address.province,
		phone: address.phoneNumber,
	};
}
