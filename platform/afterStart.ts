import { callWhenIdle } from "./idleCalls";

/**
 * Makes a call that the first screen does without: at once when it stands, and while the
 * boot page still shows its placeholder, in a quiet moment after that is gone.
 */
export function afterStart(call: () => void): void {
	const isWaiting =
		!window.AppBoot && document.getElementById("boot-placeholder") !== null;
	const later = () => callWhenIdle(call);
	if (isWaiting) addEventListener("placeholderremoved", later, { once: true });
	else call();
}
