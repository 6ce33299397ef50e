/*
 * Handles a cart as a whole, from its creation to its removal. The requests on `gateway` work
 * without a cart in their path, so they find the owner and the carts themselves, while those on
 * `on` receive a cart that has already been found. Answers with a cart all go through
 * `cartRecord`.
 */
import { billOf } from "../carts/billOf";
import { cartRecord } from "../carts/cartRecord";
import { cartRequestsOf, gone } from "../carts/cartRequests";
import { cents } from "../carts/prices";
import { ownerOf } from "../customers/ownRecords";
import { refusal } from "../customers/refuse";
import { USER } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

const TOO_MUCH = {
	en: "This cart doesn't admit this Fidelity discount",
	it: "Questo carrello non ammette questo sconto Fidelity",
	es: "Esta cesta no admite este descuento Fidelity",
};

/** Creates, reads, merges and removes carts, and sets their loyalty discount. */
export default function carts(sandbox: Sandbox): void {
	const { carts, gateway } = sandbox;
	const on = cartRequestsOf(sandbox);

	gateway.on(`GET ${USER}/carts`, (call, { country, user }) => {
		const owner = ownerOf(sandbox, call, user)?.record.email;
		// A visitor without an account gets an empty list: a guest's cart can be reached only by
		// its guid.
		const own = owner ? carts.ownedBy(owner, country.toLowerCase()) : [];
		return { carts: own.map((cart) => cartRecord(sandbox, cart, call)) };
	});

	gateway.on(`POST ${USER}/carts`, (call, { country, user }) => {
		const owner = ownerOf(sandbox, call, user)?.record.email;
		// Without an owner, this makes a guest's cart.
		const cart = carts.create(country.toLowerCase(), owner);
		return cartRecord(sandbox, cart, call);
	});

	/* After a sign-in, moves everything from the guest's cart to the customer's. */
	gateway.on(`PUT ${USER}/carts`, (call, { country, user }) => {
		const { guid_anonymous_cart, guid_logged_cart } = call.body;
		const owner = ownerOf(sandbox, call, user)?.record.email;
		const guests = carts.find(guid_anonymous_cart, country.toLowerCase());
		// Searches only among the owner's carts, so a guid from someone else's cart finds nothing.
		// A repeated merge also ends in `gone`, as the guest's cart no longer exists.
		const own = carts
			.ownedBy(owner ?? "", country.toLowerCase())
			.find(({ guid }) => guid === guid_logged_cart);
		if (!guests || !own) throw gone(call);
		carts.merge(guests, own);
		return cartRecord(sandbox, own, call);
	});

	on("GET", (cart, call) => cartRecord(sandbox, cart, call));

	on("DELETE", (cart) => carts.remove(cart));

	on("PUT /use_fidelity_discount", (cart, call) => {
		const { use, value } = call.body;
		// A trial copy, so that a refused discount leaves the cart untouched. `coupon` is set to
		// undefined rather than left out, because `Object.assign` would otherwise keep the old
		// coupon.
		const changed = use
			? { ...cart, loyaltyDiscount: cents(Number(value)), coupon: undefined }
			: { ...cart, loyaltyDiscount: 0 };
		// The bill decides whether the discount is possible. Turning it off needs no check.
		if (use && !billOf(sandbox, changed).loyalty?.used)
			throw refusal(call, 400, {
				type: "FidelityDiscountError",
				subject: "value",
				message: TOO_MUCH,
			});
		Object.assign(cart, changed);
		return cartRecord(sandbox, cart, call);
	});
}
