import { plugin } from "./bridge";
import { choose } from "./browserChoice";

export interface AlertRequest {
	message: string;
	title?: string;
	buttonName?: string;
}

/** A question with buttons. When there are two, the second one confirms. */
export interface ConfirmRequest {
	message: string;
	title?: string;
	buttonLabels?: string[];
	/** Whether the customer needs the labels to choose. Then "OK" and "Cancel" can't replace them. */
	isChoice?: boolean;
}

export interface PromptRequest extends ConfirmRequest {
	defaultText?: string;
}

export interface PromptAnswer {
	/** The button that was pressed, counted from 1. */
	buttonIndex: number;
	/** What the customer entered. */
	input1?: string;
}

/** Shows the system's own dialogs, and answers once they are closed. */
interface DialogsPlugin {
	alert(
		message: string,
		done: () => void,
		title?: string,
		buttonName?: string,
	): void;
	confirm(
		message: string,
		done: (buttonIndex: number) => void,
		title?: string,
		buttonLabels?: string[],
	): void;
	prompt(
		message: string,
		done: (answer: PromptAnswer) => void,
		title?: string,
		buttonLabels?: string[],
		defaultText?: string,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		dialogs: Partial<DialogsPlugin>;
	}
}

const CANCEL = 1;
const OK = 2;

/** Whether the phone has this dialog. A browser's own shows the message alone, and stops all scripts. */
export function hasNativeDialog(kind: keyof DialogsPlugin): boolean {
	return Boolean(plugin("dialogs")?.[kind]);
}

export function alert(request: AlertRequest, done: () => void): void {
	const { message, title, buttonName } = request;
	const dialogs = plugin("dialogs");
	if (dialogs?.alert) {
		dialogs.alert(message, done, title, buttonName);
		return;
	}
	if (buttonName) {
		choose({ title, message, buttonLabels: [buttonName] }, () => done());
		return;
	}
	window.alert(message);
	done();
}

export function confirm(
	request: ConfirmRequest,
	done: (buttonIndex: number) => void,
): void {
	const { message, title, buttonLabels } = request;
	const dialogs = plugin("dialogs");
	if (dialogs?.confirm) dialogs.confirm(message, done, title, buttonLabels);
	else if (request.isChoice) choose(request, done);
	else done(window.confirm(message) ? OK : CANCEL);
}

export function prompt(
	request: PromptRequest,
	done: (answer: PromptAnswer) => void,
): void {
	const { message, title, buttonLabels, defaultText } = request;
	const dialogs = plugin("dialogs");
	if (dialogs?.prompt) {
		dialogs.prompt(message, done, title, buttonLabels, defaultText);
		return;
	}
	const input1 = window.prompt(message, defaultText);
	done(input1 === null ? { buttonIndex: CANCEL } : { buttonIndex: OK, input1 });
}
