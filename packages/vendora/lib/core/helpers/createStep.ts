import type { Context } from "ambientbox";
import type { Continuation } from "routeworks";

type Step<Options> = (
	context: Context,
	...args:
		| [next?: Continuation]
		| [options: Partial<Options> | undefined, next?: Continuation]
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
		const { options, done } = readOptional<Partial<Options>, Continuation>(
			args,
		);
		run(context, options, done);
	};
}

/** For operations whose options may be left out before their callback. */
export function readOptional<
	Options extends object,
	Done extends (...args: never[]) => unknown,
>(args: unknown[]): { options: Options; done: Done } {
	const isShort = typeof args[0] === "function";
	const [options, done] = isShort ? [undefined, args[0]] : args;
	return {
		options: (options ?? {}) as Options,
		done: (done ?? (() => {})) as Done,
	};
}
