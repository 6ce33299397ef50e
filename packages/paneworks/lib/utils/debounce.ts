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

export interface Debounced<Args extends unknown[]> {
	(...args: Args): void;
	/** Drops the run that was still to come. */
	cancel(): void;
}

/** Runs once nobody has called for the wait, with what the last caller gave. */
export function debounceTrailing<Args extends unknown[]>(
	run: (...args: Args) => void,
	waitMs: number,
): Debounced<Args> {
	let timer: ReturnType<typeof setTimeout> | undefined;
	const call = (...args: Args) => {
		clearTimeout(timer);
		timer = setTimeout(() => run(...args), waitMs);
	};
	return Object.assign(call, { cancel: () => clearTimeout(timer) });
}
