import type { Context } from "ambientbox";

/** Runs the next step, or ends the chain with an error. */
export type Continuation = (error?: unknown) => void;

/** A step of a chain. It passes data to later steps through the context. */
export type Middleware = (context: Context, next: Continuation) => void;

/**
 * Runs the steps one after the other and calls back once, with the error when a step passed on
 * or threw one. A step that never continues ends the chain without a callback. When a step
 * continues twice, the second time has no effect.
 */
export function runSteps(
	steps: readonly Middleware[],
	context: Context,
	done: Continuation,
): void {
	const run = (index: number) => {
		const step = steps[index];
		if (!step) {
			done();
			return;
		}
		let continued = false;
		const goOn = (error?: unknown) => {
			if (continued) return;
			continued = true;
			if (error) done(error);
			else run(index + 1);
		};
		try {
			step(context, goOn);
		} catch (error) {
			// The step has continued already, so this error isn't the chain's.
			if (continued) throw error;
			goOn(error ?? new Error("A step failed"));
		}
	};
	run(0);
}
