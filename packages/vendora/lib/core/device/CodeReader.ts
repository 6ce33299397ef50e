import context from "ambientbox";
import {
	type CodeFormat,
	getCameraScanner,
	type ScanFailure,
} from "platform/cameraScanner";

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
 * Reads codes with the camera for one view, one at a time. What was asked for before it
 * was stopped has no consequences any more: neither a question nor an answer.
 */
export default class CodeReader {
	/** Counts what was started and stopped. */
	#turn = 0;
	#stopping: ReturnType<typeof setTimeout> | undefined;

	constructor(private readonly texts: Texts) {}

	/** Asks for the camera, tells by `ready` whether it may be used, and reads one code. */
	start(
		format: CodeFormat | undefined,
		done: Done,
		ready: (hasCamera: boolean) => void = () => {},
	): void {
		this.#endStopping();
		this.#turn += 1;
		const turn = this.#turn;
		const scanner = getCameraScanner();
		const begin = () => {
			if (turn !== this.#turn) return;
			ready(isAllowed());
			this.read(format, done);
		};
		if (!scanner?.prepare) ready(false);
		else if (isAllowed()) begin();
		else
			scanner.prepare(
				({ authorized }) => {
					context.cache.set(AUTHORIZED, authorized);
					begin();
				},
				() => {
					if (turn !== this.#turn) return;
					ready(false);
					this.#complain(this.texts.prepare());
				},
			);
	}

	/** Reads one more. Who has refused the camera isn't asked again here. */
	read(format: CodeFormat | undefined, done: Done): void {
		const turn = this.#turn;
		if (!isAllowed()) return;
		getCameraScanner()?.scan(
			{ format },
			(text) => {
				if (turn === this.#turn) done(null, text);
			},
			(failure) => {
				if (turn !== this.#turn || failure?.name === CANCELED) return;
				this.#complain(this.texts.read());
				done(failure);
			},
		);
	}

	/** Gives the camera back a moment later. Further calls until then do nothing. */
	stop(): void {
		this.#turn += 1;
		this.#stopping ??= setTimeout(() => this.#endStopping(), STOP_WAIT_MS);
	}

	/** Also called by `start`, which takes the camera only after it was given back. */
	#endStopping(): void {
		if (this.#stopping === undefined) return;
		clearTimeout(this.#stopping);
		this.#stopping = undefined;
		getCameraScanner()?.destroy?.(() => {});
		requestAnimationFrame(() =>
			document.documentElement.classList.remove("scan-active"),
		);
	}

	#complain(message: string): void {
		context.pubsub.trigger("error", new Error(message));
	}
}

function isAllowed(): boolean {
	return context.cache.get(AUTHORIZED) === true;
}
