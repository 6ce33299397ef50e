import type { Context } from "ambientbox";
import type { Continuation } from "routeworks";
import { type Optional, readOptional } from "./readOptional";

type Step<Options> = (
	context: Context,
	...args: Optional<Partial<Options>, Continuation>
) => void;

/** Makes a step of a route or of the start that can also be called with options. */
export function createStep<Options extends object>(
	run: (
		context: Context,
		options: Partial<Options>,
		next: Continuation,
	) => void,
): Step<Options> {
	return (context, ...args) => {
		const [options = {}, next] = readOptional(args);
		run(context, options, next);
	};
}
