import { plugin } from "./bridge";

/** How Android makes room for the keyboard. */
interface SoftInputPlugin {
	set?(mode: "adjustPan" | "adjustResize"): void;
}

declare module "./bridge" {
	interface Plugins {
		softInput: SoftInputPlugin;
	}
}

/** The page is pushed up instead of shrinking. */
export function panForKeyboard(): void {
	plugin("softInput")?.set?.("adjustPan");
}
