type Done<Result> = (error?: unknown, result?: Result) => void;

/**
 * Runs a task for each item, at most `limit` at the same time, and gives the results in the order
 * of the items. After the first failure no further task starts.
 */
export function mapLimit<Item, Result>(
	items: readonly Item[],
	limit: number,
	run: (item: Item, done: Done<Result>) => void,
	done: (error: unknown, results: (Result | undefined)[]) => void,
): void {
	const results: (Result | undefined)[] = items.map(() => undefined);
	let [started, running, isOver] = [0, 0, false];
	const end = (error: unknown) => {
		if (isOver) return;
		isOver = true;
		done(error, results);
	};
	const startNext = () => {
		while (!isOver && running < limit && started < items.length) {
			const index = started++;
			running++;
			run(items[index] as Item, (error, result) => {
				running--;
				results[index] = result;
				if (error) end(error);
				else startNext();
			});
		}
		if (running === 0 && started === items.length) end(null);
	};
	startNext();
}

/** Runs a task for each item, also after a failure, and gives the first failure at the end. */
export function forEachLimit<Item>(
	items: readonly Item[],
	limit: number,
	run: (item: Item, done: (error?: unknown) => void) => void,
	done: (failure: unknown) => void,
): void {
	let first: unknown;
	mapLimit(
		items,
		limit,
		(item, next) =>
			run(item, (failure) => {
				first ??= failure;
				next();
			}),
		() => done(first),
	);
}
