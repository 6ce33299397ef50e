import context from "ambientbox";
import { l } from "../../core/country/localizations";

/** Of the two buttons of the question. */
const CONFIRM = 2;

/** Asks once more before anything is sent back. */
export function confirmReturn(done: (isConfirmed: boolean) => void): void {
	const question = {
		title: l("ORDERS->RETURN_CONFIRM_TITLE"),
		message: l("ORDERS->RETURN_CONFIRM_MESSAGE"),
		buttonLabels: [
			l("ORDERS->RETURN_CONFIRM_CANCEL"),
			l("ORDERS->RETURN_CONFIRM_CONFIRM"),
		],
	};
	context.dialogs.confirm(question, (button) => done(button === CONFIRM));
}
