/** The last arguments of a function: options, which may be left out, and a callback. */
export type Optional<Options, Done> =
	[done?: Done] | [options: Options | null | undefined, done?: Done];

/**
 * Gives the options, or undefined, and always a callback.
 *
 *     fetch(...args: Optional<FetchOptions, Callback>): void {
 *         const [options = {}, done] = readOptional(args);
 */
export function readOptional<
	Options,
	Done extends (...args: never[]) => unknown,
>(args: Optional<Options, Done>): [options: Options | undefined, done: Done] {
	const isShort = typeof args[0] === "function";
	const [options, done = () => {}] = isShort ? [undefined, args[0]] : args;
	return [options ?? undefined, done] as [Options | undefined, Done];
}
