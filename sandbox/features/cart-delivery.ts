/*
 * Lets a customer choose how and where an order is delivered. Each handler gets its cart from
 * `cartRequestsOf` and changes that object directly, so a refusal has to be thrown before the
 * first assignment. One loop registers the same three address requests for shipping and for
 * billing, which differ only in the cart field they set. The last request prepares the payment: it
 * fills in a missing billing address and notes the amount to pay.
 */
import { addressesOf, findAddress } from "../carts/addresses";
import { billOf } from "../carts/billOf";
import { cartRecord } from "../carts/cartRecord";
import { cartRequestsOf } from "../carts/cartRequests";
import { deliveryMethodsIn } from "../carts/deliveryMethods";
import { deliveryRecord } from "../carts/deliveryRecord";
import { Writer } from "../carts/Writer";
import type { Texts } from "../catalogue/languages";
import {
	addAddress,
	newAddressId,
	UNKNOWN_ADDRESS,
} from "../customers/addressBook";
import { refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

const NO_METHOD = {
	en: "We don't deliver in this way",
	it: "Non consegniamo in questo modo",
	es: "No entregamos de esta manera",
};

/** The delivery method and the addresses of a cart. */
export default function cartDelivery(sandbox: Sandbox): void {
	const on = cartRequestsOf(sandbox);

	on("GET /deliverymethods", (cart, call) => ({
		deliveryModes: deliveryMethodsIn(cart.country).map((method) => {
			// The method is passed to the bill as a trial, so each one is priced for this cart
			// while `cart.deliveryMethod` stays as it is.
			const { deliveryCost } = billOf(sandbox, cart, method);
			const write = new Writer(cart.country, call);
			return deliveryRecord(method, deliveryCost, write);
		}),
	}));

	on("PUT /deliverymethods", (cart, call) => {
		const methods = deliveryMethodsIn(cart.country);
		const method = methods.find(({ code }) => code === call.body.code);
		// A body without a code matches no method and is refused here too.
		if (!method) throw refuse(call, NO_METHOD);
		cart.deliveryMethod = method.code;
	});

	for (const type of ["shipping", "billing"] as const) {
		const field = `${type}Address` as const;

		/* A customer's new address goes into the address book, a guest's stays with the cart. */
		on(`POST /${type}address`, (cart, call) => {
			const customer = sandbox.customers.find(cart.owner);
			const address = customer
				? addAddress(customer, call)
				: { ...call.body, id: newAddressId() };
			if (!customer) cart.addresses.push(address);
			// The field holds the id, not the address, so that the address is looked up again
			// whenever the cart is read.
			cart[field] = address.id;
			return address;
		});

		on(`PUT /${type}address`, (cart, call) => {
			const id = String(call.body.id);
			const address = findAddress(sandbox, cart, id);
			if (!address) throw refuse(call, UNKNOWN_ADDRESS);
			cart[field] = id;
			return address;
		});

		on(`DELETE /${type}address`, (cart) => {
			delete cart[field];
		});
	}

	on("GET /checkout/repairPaymentAddress", (cart, call) => {
		const { paymentAddress } = addressesOf(sandbox, cart);
		// The test is on the address that was found, not on the id, so an id that leads to no
		// address is replaced too. Without a shipping address, the field stays undefined.
		if (!paymentAddress) cart.billingAddress = cart.shippingAddress;
		cart.seenAmount = billOf(sandbox, cart).remainingToPay;
		return cartRecord(sandbox, cart, call);
	});
}

function refuse(call: Call, message: Texts) {
	return refusal(call, 400, {
		type: "DeliveryError",
		subject: "delivery",
		message,
	});
}
