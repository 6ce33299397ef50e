import context from "ambientbox";
import { requireClass } from "classbin";

declare global {
	interface Window {
		/** Set by somebody who develops the app far from any store. */
		enterInStore?: boolean;
	}
}

interface ReadCodeOptions {
	format?: string;
	/** How long the camera waits for whoever had it before. */
	delay?: number;
}

type Done = (error?: unknown, text?: string) => void;

const SAMPLE_DELAY_MS = 500;
const SAMPLE_STORE = "1001";

/** Reads the code at a store's door with the camera. Without an error and a text she has given up. */
export function readQRCode(
	options: ReadCodeOptions | Done,
	done: Done = () => {},
) {
	if (typeof options === "function") return readQRCode({}, options);
	const { format = "QR_CODE", delay = 0 } = options;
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
