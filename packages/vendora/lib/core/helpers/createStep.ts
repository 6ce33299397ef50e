import type { Context } from "ambientbox";
import type { Continuation } from "routeworks";
import { type Optional, readOptional } from "./readOptional";

type Step<Options> = (
	context: Context,
	...args: Optional<Partial<Options>, Continuation>
) => void;

/** A step of a route or of the start, which others can also call with options of their own. */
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
