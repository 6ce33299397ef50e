import { l } from "../../core/country/localizations";
import { ask } from "../../core/device/ask";

/** Asks the customer to confirm the return before it is sent. */
export function confirmReturn(done: (isConfirmed: boolean) => void): void {
	const question = {
		title: l("ORDERS->RETURN_CONFIRM_TITLE"),
		message: l("ORDERS->RETURN_CONFIRM_MESSAGE"),
		buttonLabels: [
			l("ORDERS->RETURN_CONFIRM_CANCEL"),
			l("ORDERS->RETURN_CONFIRM_CONFIRM"),
		],
	};
	ask(question, done);
}
