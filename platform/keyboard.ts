import { plugin } from "./bridge";

/** The soft keyboard and the bar of buttons above it. */
interface KeyboardPlugin {
	hideFormAccessoryBar?(hide: boolean): void;
	/** Each version of the plugin has one of these two. */
	close?(): void;
	hide?(): void;
}

declare module "./bridge" {
	interface Plugins {
		keyboard: KeyboardPlugin;
	}
}

/** The shell raises these events on the window. */
export type KeyboardEventName =
	| "keyboardWillShow"
	| "keyboardDidShow"
	| "keyboardWillHide"
	| "keyboardDidHide";

/** Without the plugin no keyboard events come. */
export function hasKeyboard(): boolean {
	return typeof plugin("keyboard") === "object";
}

/** A web view closes its keyboard when no field has the focus. */
export function closeKeyboard(): void {
	const keyboard = plugin("keyboard");
	if (keyboard?.close) keyboard.close();
	else if (keyboard?.hide) keyboard.hide();
	else if (document.activeElement instanceof HTMLElement)
		document.activeElement.blur();
}

export function showAccessoryBar(): void {
	plugin("keyboard")?.hideFormAccessoryBar?.(false);
}

export function hideAccessoryBar(): void {
	plugin("keyboard")?.hideFormAccessoryBar?.(true);
}

export function onKeyboard(
	name: KeyboardEventName,
	handler: (event: Event) => void,
): void {
	addEventListener(name, handler);
}
