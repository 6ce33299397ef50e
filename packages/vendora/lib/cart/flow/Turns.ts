/**
 * Lets one thing happen after the other. The shop reckons a whole cart anew for each
 * change: two at once get into each other's way, and their answers overtake each other.
 */
export class Turns {
	#last: Promise<unknown> = Promise.resolve();

	/** Begins when all that came before has ended, well or not. */
	take<Result>(work: () => Promise<Result>): Promise<Result> {
		const turn = this.#last.then(work);
		this.#last = turn.catch(() => {});
		return turn;
	}
}
