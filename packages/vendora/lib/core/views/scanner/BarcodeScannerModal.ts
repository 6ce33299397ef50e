import context from "ambientbox";
import { ModalView, type ModalViewOptions, setContent } from "paneworks";
import type { CodeFormat } from "platform/cameraScanner";
import { l } from "../../country/localizations";
import CodeReader from "../../device/CodeReader";
import { type Optional, readOptional } from "../../helpers/readOptional";
import barcode_scanner_modal from "./barcode_scanner_modal";
import "./BarcodeScannerModal.css";

interface ScannerModalOptions extends ModalViewOptions {
	format?: CodeFormat;
	/** Whether a line moves across the frame. */
	lineThrough?: boolean;
	/** How long the reader waits until another view has given the camera back, in ms. */
	delay?: number;
}

/** Called with neither an error nor a text when the customer closes the dialog. */
type Done = (error?: unknown, text?: string) => void;

/** The dialog has closed after this time. Callers use the answer only then. */
const LEAVE_MS = 200;

/** Reads one code with the camera, whose picture shows through the app. */
export default class BarcodeScannerModal extends ModalView<
	ScannerModalOptions,
	Parameters<Done>
> {
	readonly #reader = new CodeReader({
		prepare: () => l("SCANNER_PAGE->ERROR_PREPARE_BARCODE"),
		read: () => l("SCANNER_PAGE->ERROR_READ_BARCODE"),
	});
	#startTimer: ReturnType<typeof setTimeout> | undefined;

	static showModal(...args: Optional<ScannerModalOptions, Done>) {
		const [options = {}, done] = readOptional(args);
		const { state = context.state } = options;
		return new BarcodeScannerModal({ ...options, state }).open(done);
	}

	override defaults(): ScannerModalOptions {
		return {
			...super.defaults(),
			lineThrough: true,
			delay: 0,
			buttons: { cancel: l("BARCODE_SCANNER->BUTTON_CANCEL") },
			scroll: false,
		};
	}

	override addClass(): string {
		return "background-barcode-scanner-modal";
	}

	override events() {
		return { ...super.events(), "click .js-close": "cancel" };
	}

	getAnimationPopDuration(): number {
		return LEAVE_MS;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const { delay, format, lineThrough = true } = this.options;
		document.documentElement.classList.add("barcode-scanner-active");
		this.el.ariaLabel = l("BARCODE_SCANNER->TITLE");
		setContent(
			this.cache.content,
			barcode_scanner_modal(format !== "QR_CODE", lineThrough),
		);
		this.#startTimer = setTimeout(() => this.startScan(), delay);
		return this;
	}

	startScan(): void {
		this.#reader.start(this.options.format, (error, text) => {
			this.answer(error, text);
			this.close();
		});
	}

	/** Reads one code, if the customer allows the camera. */
	scan(done: Done = () => {}): void {
		this.#reader.read(this.options.format, done);
	}

	stopScan(): void {
		this.#reader.stop();
	}

	override onCancel(): void {
		this.close();
	}

	/** Called whenever the dialog closes, also by the phone's back button. */
	override onPop(): void {
		clearTimeout(this.#startTimer);
		this.stopScan();
		this.requestAnimationFrame(() =>
			document.documentElement.classList.remove("barcode-scanner-active"),
		);
		super.onPop();
	}
}
