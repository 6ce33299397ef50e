import { onPause } from "./lifecycle";

/** So long a call waits for a quiet moment. */
const PATIENCE_MS = 1000;

const calls: (() => void)[] = [];
let isPlanned = false;

/**
 * Makes a call that nobody waits for when the page has nothing else to do, in the order
 * in which they came. What still waits when the customer leaves goes out before.
 */
export function callWhenIdle(call: () => void): void {
	calls.push(call);
	plan();
}

function plan(): void {
	if (isPlanned) return;
	isPlanned = true;
	// Some phones don't know when they are idle.
	if (window.requestIdleCallback)
		window.requestIdleCallback(work, { timeout: PATIENCE_MS });
	else setTimeout(work);
}

/** One call at a time: a page that begins to move comes first. */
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
