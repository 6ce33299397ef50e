/**
 * Runs at once, and then not again until nobody has called for the wait; a
 * dropped call starts the wait anew and answers nothing.
 */
export function debounceLeading<Args extends unknown[], Result>(
	run: (...args: Args) => Result,
	waitMs: number,
): (...args: Args) => Result | undefined {
	let quiet: ReturnType<typeof setTimeout> | undefined;
	return (...args) => {
		const runs = quiet === undefined;
		clearTimeout(quiet);
		quiet = setTimeout(() => {
			quiet = undefined;
		}, waitMs);
		return runs ? run(...args) : undefined;
	};
}

/** Runs once nobody has called for the wait, with what the last caller gave. */
export function debounceTrailing<Args extends unknown[]>(
	run: (...args: Args) => void,
	waitMs: number,
): (...args: Args) => void {
	let timer: ReturnType<typeof setTimeout> | undefined;
	return (...args) => {
		clearTimeout(timer);
		timer = setTimeout(() => run(...args), waitMs);
	};
}
