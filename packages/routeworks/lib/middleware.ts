import type { Context } from "ambientbox";

/** Goes on to the next step, or with an error ends the chain. */
export type Continuation = (error?: unknown) => void;

/** A step of a chain: it hands data to later steps through the context alone. */
export type Middleware = (context: Context, next: Continuation) => void;

/**
 * Runs the steps one after the other and calls back once, with the error of the
 * step that stopped the chain if there was one: told or thrown. A step that never
 * continues ends its chain there; one that continues twice is heard once.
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
			// What a step does after it has gone on is no longer the chain's.
			if (continued) throw error;
			goOn(error ?? new Error("A step failed"));
		}
	};
	run(0);
}
