/**
 * Runs at once, and then not again until it hasn't been called for the given time. Calls in
 * between return undefined.
 */
export function debounceLeading<Args extends unknown[], Result>(
	run: (...args: Args) => Result,
	waitMs: number,
): (...args: Args) => Result | undefined {
	let timer: ReturnType<typeof setTimeout> | undefined;
	return (...args) => {
		const runs = timer === undefined;
		clearTimeout(timer);
		timer = setTimeout(() => {
			timer = undefined;
		}, waitMs);
		return runs ? run(...args) : undefined;
	};
}

export interface Debounced<Args extends unknown[]> {
	(...args: Args): void;
	/** Cancels a run that is still to come. */
	cancel(): void;
}

/** Runs when it hasn't been called for the given time, with the arguments of the last call. */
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
