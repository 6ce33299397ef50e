import context from "ambientbox";
import {
	type CodeFormat,
	getCameraScanner,
	type ScanFailure,
} from "platform/cameraScanner";
import { toBoolean } from "../helpers/toBoolean";

type Done = (error: ScanFailure | null, text?: string) => void;

/** The errors that the customer reads. */
interface Texts {
	prepare(): string;
	read(): string;
}

/** The cache entry that tells whether the customer allows the camera in this run. */
const AUTHORIZED = "QRScanner:authorized";
const CANCELED = "SCAN_CANCELED";
const STOP_WAIT_MS = 25;

/**
 * Reads codes with the phone's camera, for one view. Several views can have a reader, but there
 * is only one camera: a reader gives the camera back only if this reader has taken it.
 *
 * While the app is in the background the camera is free, and afterwards the reading goes on. The
 * system's question whether the app may use the camera isn't cancelled: on Android, this
 * question itself sends the app to the background.
 */
export default class CodeReader {
	#isOn = false;
	/** Whether the app is asking for the camera or reading a code. */
	#isBusy = false;
	/** Counts the questions and readings, so that answers to earlier ones are ignored. */
	#turn = 0;
	#isInBackground = false;
	/** Starts the interrupted reading again. */
	#readAgain: (() => void) | undefined;
	#hasShownError = false;
	#stopTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(private readonly texts: Texts) {}

	/** True between `start` and `stop`, also for a customer who has refused the camera. */
	get isOn(): boolean {
		return this.#isOn;
	}

	/**
	 * Asks for the camera, tells by `ready` whether it may be used, and reads one code. Does
	 * nothing while a question or a reading is under way.
	 */
	start(
		format: CodeFormat | undefined,
		done: Done,
		ready: (hasCamera: boolean) => void = () => {},
	): void {
		if (this.#isBusy) return;
		this.#endStopping();
		this.#takeCamera();
		const begin = () => {
			ready(isAllowed());
			this.read(format, done);
		};
		const scanner = getCameraScanner();
		if (!scanner?.prepare) ready(false);
		else if (isAllowed()) begin();
		else {
			const answer = this.#expectAnswer();
			scanner.prepare(
				({ authorized }) => {
					context.cache.set(AUTHORIZED, toBoolean(authorized));
					answer(begin);
				},
				() =>
					answer(() => {
						ready(false);
						this.#showError(this.texts.prepare());
					}),
			);
		}
	}

	/** Reads one more code. A customer who has refused the camera isn't asked again here. */
	read(format: CodeFormat | undefined, done: Done): void {
		if (this.#isBusy || !this.#isOn || !isAllowed()) return;
		this.#readAgain = () => this.read(format, done);
		if (this.#isInBackground) return;
		const answer = this.#expectAnswer();
		const end = (tell: () => void) =>
			answer(() => {
				this.#readAgain = undefined;
				tell();
			});
		getCameraScanner()?.scan(
			{ format },
			(text) => end(() => done(null, text)),
			(failure) => {
				if (failure?.name === CANCELED) return;
				end(() => {
					this.#showError(this.texts.read());
					done(failure);
				});
			},
		);
	}

	/** Gives the camera back a moment later. Further calls do nothing until the next `start`. */
	stop(): void {
		if (!this.#isOn) return;
		this.#isOn = false;
		this.#readAgain = undefined;
		this.#cancel();
		context.pubsub.off("pause", this.#pause).off("resume", this.#resume);
		this.#stopTimer = setTimeout(() => this.#endStopping(), STOP_WAIT_MS);
	}

	#takeCamera(): void {
		if (this.#isOn) return;
		this.#isOn = true;
		this.#isInBackground = false;
		this.#hasShownError = false;
		context.pubsub.on("pause", this.#pause).on("resume", this.#resume);
	}

	/**
	 * Returns a function that handles the answer. It does nothing for a second answer, or after
	 * the question was cancelled.
	 */
	#expectAnswer(): (handle: () => void) => void {
		this.#isBusy = true;
		this.#turn += 1;
		const turn = this.#turn;
		return (handle) => {
			if (turn !== this.#turn) return;
			this.#cancel();
			handle();
		};
	}

	#cancel(): void {
		this.#isBusy = false;
		this.#turn += 1;
	}

	readonly #pause = (): void => {
		this.#isInBackground = true;
		const isAsking = this.#isBusy && !this.#readAgain;
		if (isAsking) return;
		this.#cancel();
		getCameraScanner()?.destroy?.(() => {});
	};

	readonly #resume = (): void => {
		this.#isInBackground = false;
		this.#readAgain?.();
	};

	/**
	 * Gives the camera back at once. `start` also calls this, so that the earlier reading ends
	 * before the new one begins.
	 */
	#endStopping(): void {
		if (this.#stopTimer === undefined) return;
		clearTimeout(this.#stopTimer);
		this.#stopTimer = undefined;
		getCameraScanner()?.destroy?.(() => {});
		requestAnimationFrame(() =>
			document.documentElement.classList.remove("scan-active"),
		);
	}

	/** Shows only one message after each start, because a broken camera fails again and again. */
	#showError(message: string): void {
		if (this.#hasShownError) return;
		this.#hasShownError = true;
		context.pubsub.trigger("error", new Error(message));
	}
}

function isAllowed(): boolean {
	return context.cache.get(AUTHORIZED) === true;
}
