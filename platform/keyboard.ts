import { plugin } from "./bridge";

/** The soft keyboard and the bar of buttons above it. */
interface KeyboardPlugin {
	hideFormAccessoryBar?(hide: boolean): void;
}

declare module "./bridge" {
	interface Plugins {
		keyboard: KeyboardPlugin;
	}
}

/** What the shell raises on the window as the keyboard comes and goes. */
export type KeyboardEventName =
	| "keyboardWillShow"
	| "keyboardDidShow"
	| "keyboardWillHide"
	| "keyboardDidHide";

/** Without the plugin nobody tells when the keyboard shows. */
export function hasKeyboard(): boolean {
	return typeof plugin("keyboard") === "object";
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
