import { afterStart } from "platform/afterStart";

/** After this time a step runs even if the app isn't idle. */
const TIMEOUT_MS = 50;

/**
 * Runs steps one by one when the first screen stands and the app is idle. Gives a function
 * that cancels the rest.
 */
export function runWhenIdle(steps: (() => void)[]): () => void {
	let isCancelled = false;
	const runNext = () => {
		const step = isCancelled ? undefined : steps.shift();
		if (!step) return;
		step();
		wait(runNext);
	};
	afterStart(() => wait(runNext));
	return () => {
		isCancelled = true;
	};
}

function wait(run: () => void): void {
	// WebKit doesn't say when it is idle.
	if (window.requestIdleCallback)
		window.requestIdleCallback(run, { timeout: TIMEOUT_MS });
	else requestAnimationFrame(run);
}
