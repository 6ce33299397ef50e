const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

/**
 * For a cart that couldn't be read, or lacks what was chosen before the sign-in: what is on
 * the screen may be wrong, so it is looked for again after a pause, a longer one each time,
 * and at once when the line or the customer is back. While the app is out of sight, or a
 * payment runs, nothing is asked.
 */
export class CatchUp {
	#timer: ReturnType<typeof setTimeout> | undefined;
	#pauseMs = FIRST_PAUSE_MS;
	#isDue = false;
	#isHeld = false;
	readonly #try: () => void;

	constructor(look: () => void) {
		this.#try = () => {
			if (document.hidden) return;
			this.#stopWaiting();
			this.#isDue = false;
			look();
		};
	}

	/** Each call stands for an attempt that failed. */
	begin(): void {
		this.#stopWaiting();
		this.#isDue = true;
		if (this.#isHeld) return;
		this.#timer = setTimeout(this.#try, this.#pauseMs);
		this.#pauseMs = Math.min(this.#pauseMs * 2, LONGEST_PAUSE_MS);
		addEventListener("online", this.#try);
		document.addEventListener("visibilitychange", this.#try);
	}

	/** It was found, or nobody wants to know any more. */
	end(): void {
		this.#stopWaiting();
		this.#isDue = false;
		this.#pauseMs = FIRST_PAUSE_MS;
	}

	/** The cart stays as it is until `release`. */
	hold(): void {
		this.#isHeld = true;
		this.#stopWaiting();
	}

	release(): void {
		this.#isHeld = false;
		if (this.#isDue) this.begin();
	}

	#stopWaiting(): void {
		clearTimeout(this.#timer);
		removeEventListener("online", this.#try);
		document.removeEventListener("visibilitychange", this.#try);
	}
}
