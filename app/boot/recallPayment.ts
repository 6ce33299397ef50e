import { requireClass } from "classbin";
import { afterStart } from "platform/afterStart";
import type { Middleware } from "routeworks";
import { utils } from "vendora";
import { loadPages } from "./pages";

/** The phone may have ended the app while a customer was paying: she hears what became of it. */
export const recallPayment: Middleware = (_context, next) => {
	next();
	if (!utils.findUnclear()) return;
	const recall = () => requireClass("CheckoutController").recallPayment();
	// Where the pages don't come, the next start asks again.
	afterStart(() => void loadPages().then(recall, () => {}));
};
