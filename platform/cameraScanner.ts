import { hasShell, plugin } from "./bridge";
import { browserScanner } from "./browserScanner";

export type CodeFormat = "ITF" | "QR_CODE" | (string & {});

/** Why no code was read. After `destroy` has ended the scan, the name is "SCAN_CANCELED". */
export interface ScanFailure {
	name?: string;
}

export interface CameraState {
	/** Some phones answer 1 and 0. */
	authorized: boolean | number;
}

/** Reads codes with the camera, whose picture shows behind the web view. */
export interface CameraScanner {
	/** Asks for the camera, and tells whether the customer allows it. */
	prepare(
		done: (state: CameraState) => void,
		failed: (reason: unknown) => void,
	): void;
	/** Reads one code. */
	scan(
		options: { format?: CodeFormat },
		done: (text: string) => void,
		failed: (reason: ScanFailure) => void,
	): void;
	hide?(): void;
	getStatus(done: (status: { scanning: boolean }) => void): void;
	/** Gives the camera back. A scan that is under way is cancelled. */
	destroy(done: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		cameraScanner: CameraScanner;
	}
}

/** Undefined on a phone without the plugin. In a browser, codes are typed. */
export function getCameraScanner(): CameraScanner | undefined {
	return hasShell() ? plugin("cameraScanner") : browserScanner;
}

/** Takes the camera's picture away, and ends a scan that is under way. */
export function stopCameraScanner(): void {
	const scanner = getCameraScanner();
	if (!scanner?.hide) return;
	scanner.hide();
	scanner.getStatus(({ scanning }) => {
		if (scanning) scanner.destroy(() => {});
	});
}
