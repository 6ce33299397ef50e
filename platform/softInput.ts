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

/** Android then pushes the page up for the keyboard, and doesn't make it smaller. */
export function panForKeyboard(): void {
	plugin("softInput")?.set?.("adjustPan");
}
