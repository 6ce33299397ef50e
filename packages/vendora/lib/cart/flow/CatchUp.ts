const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

/**
 * For a cart that couldn't be read: what is on the screen may be wrong, so it is read again
 * after a pause, a longer one each time, and at once when the line or the customer is back.
 * While the app is out of sight, nothing is asked.
 */
export class CatchUp {
	#timer: ReturnType<typeof setTimeout> | undefined;
	#pauseMs = FIRST_PAUSE_MS;
	readonly #try: () => void;

	constructor(read: () => void) {
		this.#try = () => {
			if (document.hidden) return;
			this.#stopWaiting();
			read();
		};
	}

	/** Each call stands for an attempt that failed. */
	begin(): void {
		this.#stopWaiting();
		this.#timer = setTimeout(this.#try, this.#pauseMs);
		this.#pauseMs = Math.min(this.#pauseMs * 2, LONGEST_PAUSE_MS);
		addEventListener("online", this.#try);
		document.addEventListener("visibilitychange", this.#try);
	}

	/** It was read, or nobody wants to know any more. */
	end(): void {
		this.#stopWaiting();
		this.#pauseMs = FIRST_PAUSE_MS;
	}

	#stopWaiting(): void {
		clearTimeout(this.#timer);
		removeEventListener("online", this.#try);
		document.removeEventListener("visibilitychange", this.#try);
	}
}
