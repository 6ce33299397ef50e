const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

/**
 * Tries failed work again, such as reading the cart, until it succeeds. Each pause is twice as
 * long as the one before. When the phone is online again, or the app comes back to the front, it
 * tries at once. It does nothing while the app is in the background.
 */
export class CatchUp {
	#timer: ReturnType<typeof setTimeout> | undefined;
	#pauseMs = FIRST_PAUSE_MS;
	#isDue = false;
	#isHeld = false;
	readonly #try: () => void;

	constructor(work: () => void) {
		this.#try = () => {
			if (document.hidden) return;
			this.#stopWaiting();
			this.#isDue = false;
			work();
		};
	}

	/** Whether the last attempt has failed, and the next one hasn't begun. */
	get isDue(): boolean {
		return this.#isDue;
	}

	/** Plans the next attempt. Call it after each attempt that has failed. */
	begin(): void {
		this.#stopWaiting();
		this.#isDue = true;
		if (this.#isHeld) return;
		this.#timer = setTimeout(this.#try, this.#pauseMs);
		this.#pauseMs = Math.min(this.#pauseMs * 2, LONGEST_PAUSE_MS);
		addEventListener("online", this.#try);
		document.addEventListener("visibilitychange", this.#try);
	}

	/** Call it when the work has succeeded, or isn't needed any more. */
	end(): void {
		this.#stopWaiting();
		this.#isDue = false;
		this.#pauseMs = FIRST_PAUSE_MS;
	}

	/** Stops all attempts until `release` is called, for example during a payment. */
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
