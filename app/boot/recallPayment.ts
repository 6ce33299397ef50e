import { requireClass } from "classbin";
import { afterStart } from "platform/afterStart";
import type { Middleware } from "routeworks";
import { utils } from "vendora";
import { loadPages } from "./pages";

/**
 * The app can be closed while a payment is under way. At the next start, and when that
 * customer signs in again, the app finds out whether there is an order, and tells the
 * customer.
 */
export const recallPayment: Middleware = ({ pubsub }, next) => {
	next();
	const recall = () => {
		if (!utils.findSentPayment()) return;
		const ask = () => requireClass("CheckoutController").recallPayment();
		// If the pages can't be loaded, the next start asks again.
		afterStart(
			() =>
				void loadPages()
					.then(ask)
					.catch(() => {}),
		);
	};
	recall();
	pubsub.on("auth:login", recall);
};
