import { plugin } from "./bridge";

/** Reads codes with the camera, whose picture shows behind the web view. */
interface CameraScannerPlugin {
	hide?(): void;
	getStatus(done: (status: { scanning: boolean }) => void): void;
	destroy(done: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		cameraScanner: CameraScannerPlugin;
	}
}

export function hasCameraScanner(): boolean {
	return plugin("cameraScanner") !== undefined;
}

/** Takes the camera's picture away, and ends a scan that is under way. */
export function stopCameraScanner(): void {
	const scanner = plugin("cameraScanner");
	if (!scanner?.hide) return;
	scanner.hide();
	scanner.getStatus(({ scanning }) => {
		if (scanning) scanner.destroy(() => {});
	});
}
