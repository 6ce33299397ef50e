import { callWhenIdle } from "./idleCalls";

/** Whether the boot page still shows its placeholder over everything. */
function isCovered(): boolean {
	return (
		!window.AppBoot && document.getElementById("boot-placeholder") !== null
	);
}

/** Makes a call at once, or in the frame in which the boot page's placeholder goes. */
export function whenUncovered(call: () => void): void {
	if (isCovered()) addEventListener("placeholderremoved", call, { once: true });
	else call();
}

/**
 * Makes a call that the first screen doesn't need: at once when that screen is visible already,
 * else in a quiet moment after the placeholder of the boot page has gone.
 */
export function afterStart(call: () => void): void {
	if (isCovered()) whenUncovered(() => callWhenIdle(call));
	else call();
}
