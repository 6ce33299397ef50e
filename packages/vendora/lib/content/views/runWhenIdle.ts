import { afterStart } from "platform/afterStart";

/** No step waits longer than this for the app to rest. */
const PATIENCE_MS = 50;

/**
 * Runs steps one by one once the first screen stands and nothing else is to be done, and
 * gives what calls off the rest.
 */
export function runWhenIdle(steps: (() => void)[]): () => void {
	let isCalledOff = false;
	const runNext = () => {
		const step = isCalledOff ? undefined : steps.shift();
		if (!step) return;
		step();
		wait(runNext);
	};
	afterStart(() => wait(runNext));
	return () => {
		isCalledOff = true;
	};
}

function wait(run: () => void): void {
	// WebKit doesn't tell when it rests.
	if (window.requestIdleCallback)
		window.requestIdleCallback(run, { timeout: PATIENCE_MS });
	else requestAnimationFrame(run);
}
