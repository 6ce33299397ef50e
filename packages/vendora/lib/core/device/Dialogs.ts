import type { Context } from "ambientbox";
import {
	type AlertRequest,
	alert,
	type ConfirmRequest,
	confirm,
	hasNativeDialog,
	type PromptAnswer,
	type PromptRequest,
	prompt,
} from "platform/dialogs";
import { lockCurrentOrientation, unlockOrientation } from "./orientation";

declare module "ambientbox" {
	interface Context {
		dialogs: typeof Dialogs;
	}
}

let openDialogs = 0;
/** The callbacks that wait until no dialog is open. */
const waiting: (() => void)[] = [];

/**
 * The system's dialogs. The texts are given one by one, or all in one record in place of the
 * message. Each calls back when the customer has answered; `confirm` with 1 for the first
 * button and 2 for the second one, which confirms.
 */
export default class Dialogs {
	static alert(
		message: string | AlertRequest,
		done: () => void = () => {},
		title?: string,
		buttonName?: string,
	): void {
		const request =
			typeof message === "string" ? { message, title, buttonName } : message;
		holdScreen<void>("alert", (answered) => alert(request, answered), done);
	}

	static confirm(
		message: string | ConfirmRequest,
		done: (buttonIndex: number) => void = () => {},
		title?: string,
		buttonLabels?: string[],
	): void {
		const request =
			typeof message === "string" ? { message, title, buttonLabels } : message;
		holdScreen("confirm", (answered) => confirm(request, answered), done);
	}

	static prompt(
		message: string | PromptRequest,
		done: (answer: PromptAnswer) => void = () => {},
		title?: string,
		buttonLabels?: string[],
		defaultText?: string,
	): void {
		const request =
			typeof message === "string"
				? { message, title, buttonLabels, defaultText }
				: message;
		holdScreen("prompt", (answered) => prompt(request, answered), done);
	}

	/** Calls back as soon as no dialog is open. */
	static whenClosed(done: () => void): void {
		if (openDialogs === 0) done();
		else waiting.push(done);
	}

	/** The boot step that installs the dialogs. */
	static middleware() {
		return (context: Context, next: () => void) => {
			context.dialogs = Dialogs;
			next();
		};
	}
}

/** Keeps the screen from turning while a native dialog is open. */
function holdScreen<Answer>(
	kind: "alert" | "confirm" | "prompt",
	show: (answered: (answer: Answer) => void) => void,
	done: (answer: Answer) => void,
): void {
	openDialogs += 1;
	const close = (answer: Answer) => {
		openDialogs -= 1;
		done(answer);
		if (openDialogs === 0) for (const call of waiting.splice(0)) call();
	};
	if (!hasNativeDialog(kind)) {
		show(close);
		return;
	}
	lockCurrentOrientation(() =>
		show((answer) => unlockOrientation(() => close(answer))),
	);
}
