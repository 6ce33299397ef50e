type Release = () => void;

/**
 * Makes a gate for what must not begin twice, however often the customer taps. The first
 * work that comes closes the gate, and opens it again with `release`. Until then other
 * work is left out. Work that throws at once opens the gate, too.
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
