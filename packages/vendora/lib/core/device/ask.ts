import context from "ambientbox";
import type { ConfirmRequest } from "platform/dialogs";

const SECOND_BUTTON = 2;

/** Asks the customer to confirm something. The second button says yes. */
export function ask(
	question: ConfirmRequest,
	done: (isConfirmed: boolean) => void,
): void {
	context.dialogs.confirm(question, (button) => done(button === SECOND_BUTTON));
}
