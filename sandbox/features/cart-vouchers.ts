/*
 * Puts a coupon on a cart or takes it off. A new coupon is tried on a copy of the cart first, and
 * the cart itself changes only if the bill of that copy shows a reduction. Removing the coupon
 * needs no check.
 */
import { billOf } from "../carts/billOf";
import { cartRequestsOf } from "../carts/cartRequests";
import { findCoupon } from "../carts/reckoning/coupons";
import type { Texts } from "../catalogue/languages";
import { refusal } from "../customers/refuse";
import type { Sandbox } from "../sandbox";

const UNKNOWN = {
	en: "We don't know this promocode. Check it for typing errors",
	it: "Non conosciamo questo codice promo. Controlla di averlo scritto bene",
	es: "No conocemos este código promocional. Comprueba que esté bien escrito",
};

const EXPIRED = {
	en: "This promocode has expired",
	it: "Questo codice promo è scaduto",
	es: "Este código promocional ha caducado",
};

const NOT_APPLICABLE = {
	en: "This promocode applies to nothing in your cart",
	it: "Questo codice promo non vale per gli articoli nel carrello",
	es: "Este código promocional no vale para los artículos de tu cesta",
};

/** The coupon of a cart, which replaces promotions and the loyalty discount. */
export default function cartVouchers(sandbox: Sandbox): void {
	const on = cartRequestsOf(sandbox);

	on("POST /vouchers", (cart, call) => {
		const refuse = (message: Texts) =>
			refusal(call, 400, { type: "VoucherError", subject: "coupon", message });
		// Without the fallback, a missing id would be looked up as the text "undefined".
		const coupon = findCoupon(String(call.body.couponId ?? ""));
		if (!coupon) throw refuse(UNKNOWN);
		if (coupon.isExpired) throw refuse(EXPIRED);
		// Takes the code from the coupon, not from the request, which may be written in other
		// letter case. The loyalty discount goes to 0 in the same step, as the two exclude each
		// other.
		const changed = { ...cart, coupon: coupon.code, loyaltyDiscount: 0 };
		if (billOf(sandbox, changed).reductions.length === 0)
			throw refuse(NOT_APPLICABLE);
		// Copies into the existing object, since `carts` holds that one and would not see a
		// replacement.
		Object.assign(cart, changed);
	});

	on("DELETE /vouchers/:code", (cart) => {
		delete cart.coupon;
	});
}
