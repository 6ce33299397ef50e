/*
 * Copies text through the shell's plugin, else the browser's clipboard, else a selected field, and
 * reports success as a boolean.
 */
import { plugin } from "./bridge";

interface ClipboardPlugin {
	copy(text: string, copied: () => void, failed: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		clipboard: ClipboardPlugin;
	}
}

export function copyText(
	text: string,
	done: (isCopied: boolean) => void,
): void {
	const succeed = () => done(true);
	const fail = () => done(false);
	const clipboard = plugin("clipboard");
	if (clipboard) clipboard.copy(text, succeed, fail);
	else if (navigator.clipboard)
		navigator.clipboard.writeText(text).then(succeed, fail);
	else done(copyBySelection(text));
}

/** For browsers, which have a clipboard only at secure addresses. */
function copyBySelection(text: string): boolean {
	const field = document.createElement("textarea");
	field.value = text;
	document.body.append(field);
	// The copy command takes the current selection, so the field must be in the page and selected
	// first.
	field.select();
	const isCopied = document.execCommand("copy");
	field.remove();
	return isCopied;
}
