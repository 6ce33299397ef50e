import type { Context } from "ambientbox";

/** Goes on to the next step, or with an error ends the chain. */
export type Continuation = (error?: unknown) => void;

/** A step of a chain: it hands data to later steps through the context alone. */
export type Middleware = (context: Context, next: Continuation) => void;

/**
 * Runs the steps one after the other and calls back once, with the error of the
 * step that stopped the chain if there was one. A step that never continues ends
 * its chain there; one that continues twice is heard once.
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
		step(context, (error) => {
			if (continued) return;
			continued = true;
			if (error) done(error);
			else run(index + 1);
		});
	};
	run(0);
}
