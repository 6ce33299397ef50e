import { onPause } from "./lifecycle";

/** A call waits no longer than this for a quiet moment. */
const TIMEOUT_MS = 1000;

const calls: (() => void)[] = [];
let isPlanned = false;

/**
 * Makes a call when the page has nothing else to do. The calls keep their order, and those
 * that still wait are made at once when the customer leaves the app.
 */
export function callWhenIdle(call: () => void): void {
	calls.push(call);
	plan();
}

function plan(): void {
	if (isPlanned) return;
	isPlanned = true;
	// Some web views lack `requestIdleCallback`.
	if (window.requestIdleCallback)
		window.requestIdleCallback(work, { timeout: TIMEOUT_MS });
	else setTimeout(work);
}

/** Makes only one call, so that a page that starts to move doesn't wait for all of them. */
function work(): void {
	isPlanned = false;
	const call = calls.shift();
	if (calls.length > 0) plan();
	call?.();
}

function finish(): void {
	for (const call of calls.splice(0)) call();
}

onPause(finish);
addEventListener("pagehide", finish);
