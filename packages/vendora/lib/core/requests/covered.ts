import context from "ambientbox";

/**
 * Covers the app with the loading screen, and returns the function that removes it. That function
 * returns true at its first call; later calls do nothing.
 *
 *     const uncover = cover();
 *     cart.removeEntry(number, (error) => {
 *         uncover();
 *         …
 *     });
 */
export function cover(isWanted = true): () => boolean {
	const { loadingScreen } = context;
	let isUnderWay = true;
	if (isWanted) loadingScreen?.show();
	return () => {
		const isFirst = isUnderWay;
		isUnderWay = false;
		if (isFirst && isWanted) loadingScreen?.hide();
		return isFirst;
	};
}

/** Covers the app while a promise is under way. */
export async function covered<Result>(
	work: () => Promise<Result>,
	isWanted?: boolean,
): Promise<Result> {
	const uncover = cover(isWanted);
	try {
		return await work();
	} finally {
		uncover();
	}
}
