import "./browserChoice.css";
import type { ConfirmRequest } from "./dialogs";

/** A dialog with a button for each label. A browser's own dialogs have only "OK" and "Cancel". */
export function choose(
	{ title = "", message, buttonLabels = [] }: ConfirmRequest,
	done: (buttonIndex: number) => void,
): void {
	const dialog = document.createElement("dialog");
	dialog.className = "browser-choice";
	dialog.ariaLabel = title || message;
	const heading = document.createElement("h2");
	heading.textContent = title;
	const text = document.createElement("p");
	text.textContent = message;
	const buttons = buttonLabels.map((label, index) => {
		const button = document.createElement("button");
		button.textContent = label;
		button.onclick = () => {
			// Gives the focus back, which removing the dialog doesn't.
			dialog.close();
			dialog.remove();
			done(index + 1);
		};
		return button;
	});
	dialog.append(heading, text, ...buttons);
	// The system's dialogs stay until a button is pressed.
	dialog.oncancel = (event) => event.preventDefault();
	document.body.append(dialog);
	dialog.showModal();
}
