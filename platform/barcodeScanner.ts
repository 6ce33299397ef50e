import { plugin } from "./bridge";

/** Shows the camera over the app until it has read a code or the customer leaves. */
interface BarcodeScannerPlugin {
	scan(
		scanned: (result: { text?: string }) => void,
		failed: (reason: unknown) => void,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		barcodeScanner: BarcodeScannerPlugin;
	}
}

/** A browser has no scanner. */
export function hasBarcodeScanner(): boolean {
	return plugin("barcodeScanner") !== undefined;
}

/** Gives the text of one code, or none when the customer cancels. */
export function scanBarcode(
	done: (error: unknown, text?: string) => void,
): void {
	const scanner = plugin("barcodeScanner");
	if (scanner) scanner.scan(({ text }) => done(null, text), done);
	else done(new Error("There is no barcode scanner"));
}
