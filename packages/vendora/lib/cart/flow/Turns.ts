/**
 * Runs pieces of work one after the other. The shop calculates the whole cart again for each
 * change, so two changes at once would disturb each other, and their answers could arrive in
 * the wrong order.
 */
export class Turns {
	#last: Promise<unknown> = Promise.resolve();

	/**
	 * Runs the work once all earlier work has ended, successfully or not. The work itself must not
	 * wait for another turn, because that turn would never come.
	 */
	take<Result>(work: () => Promise<Result>): Promise<Result> {
		const turn = this.#last.then(work);
		this.#last = turn.catch(() => {});
		return turn;
	}
}
