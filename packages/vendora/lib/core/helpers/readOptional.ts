/** The last arguments of an operation whose options may be left out before its callback. */
export type Optional<Options, Done> =
	[done?: Done] | [options: Options | null | undefined, done?: Done];

/**
 * Reads them: the options, if any, and a callback in any case.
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
