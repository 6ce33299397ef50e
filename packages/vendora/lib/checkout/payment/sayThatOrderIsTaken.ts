import context from "ambientbox";
import type { State } from "paneworks";
import { l } from "../../core/country/localizations";

interface TakenOrder {
	code?: string;
	/** The checkout, which closes afterwards. */
	checkout?: State;
	/** Whether a customer has placed the order, and finds it in the account. */
	isCustomers?: boolean;
}

/** A dialog says that the shop has the order, and where to find it. */
export function sayThatOrderIsTaken({
	code = "",
	checkout,
	isCustomers = context.auth.isLoggedIn(),
}: TakenOrder): void {
	const message = isCustomers
		? l("CHECKOUT->ORDER_TAKEN_CUSTOMER", { code })
		: l("CHECKOUT->ORDER_TAKEN_GUEST", { code });
	context.dialogs.alert(
		{ title: l("CHECKOUT_THANK_YOU->TITLE"), message },
		() => checkout?.trigger("purchase"),
	);
}
