import { callWhenIdle } from "./idleCalls";

/**
 * Makes a call that the first screen does without: at once when it stands, and while the
 * boot page still shows its placeholder, in a quiet moment after that is gone.
 */
export function afterStart(call: () => void): void {
	if (!document.getElementById("boot-placeholder")) call();
	else {
		const later = () => callWhenIdle(call);
		addEventListener("placeholderremoved", later, { once: true });
	}
}
