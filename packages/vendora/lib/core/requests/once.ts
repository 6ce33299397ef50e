type Release = () => void;

/**
 * Makes a gate for work that must not begin twice, however often the customer taps. The first
 * work closes the gate until it calls `release`; work that comes meanwhile is skipped. The
 * gate also opens when the work throws.
 *
 *     readonly #sendOnce = once();
 *
 *     this.#sendOnce((release) =>
 *         sendCovered((handlers) => model.save(values, handlers), () => this.#leave(), release),
 *     );
 */
export function once() {
	let isUnderWay = false;
	const release = () => {
		isUnderWay = false;
	};
	return <Result>(work: (release: Release) => Result): Result | undefined => {
		if (isUnderWay) return undefined;
		isUnderWay = true;
		try {
			return work(release);
		} catch (error) {
			release();
			throw error;
		}
	};
}
