import context from "ambientbox";
import { requireClass } from "classbin";
import { type Optional, utils } from "vendora";

declare global {
	interface Window {
		/** A developer sets this to enter a store without a camera. */
		enterInStore?: boolean;
	}
}

interface ReadCodeOptions {
	format?: string;
	/** How long the reader waits until another view has given the camera back, in ms. */
	delay?: number;
}

type Done = (error?: unknown, text?: string) => void;

const SAMPLE_DELAY_MS = 500;
const SAMPLE_STORE = "1001";

/**
 * Reads the code at a store's door with the camera. When the customer closes the dialog, the
 * callback gets neither an error nor a text.
 */
export function readQRCode(...args: Optional<ReadCodeOptions, Done>) {
	const [{ format = "QR_CODE", delay = 0 } = {}, done] =
		utils.readOptional(args);
	const { state } = context;
	const request = { state, format, delay };
	const modal = requireClass("BarcodeScannerModal").showModal(request, done);
	if (env.APP_ENV === "development" && window.enterInStore)
		setTimeout(() => {
			const storeId = localStorage.getItem("pickingDebugStoreId");
			modal.answer(
				null,
				`calvory://storepicking/login?storeId=${storeId ?? SAMPLE_STORE}`,
			);
			modal.close();
		}, SAMPLE_DELAY_MS);
	return modal;
}
