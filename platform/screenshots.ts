import { plugin } from "./bridge";

/** Tells of pictures that the customer takes of the screen. */
interface ScreenshotsPlugin {
	/** Each comes as the text of a PNG in base64. */
	listen?(taken: (image: string) => void): void;
	pause?(): void;
	resume?(): void;
}

declare module "./bridge" {
	interface Plugins {
		screenshots: ScreenshotsPlugin;
	}
}

/** Does nothing in a browser. */
export function onScreenshot(taken: (image: string) => void): void {
	plugin("screenshots")?.listen?.(taken);
}

export function pauseScreenshots(): void {
	plugin("screenshots")?.pause?.();
}

export function resumeScreenshots(): void {
	plugin("screenshots")?.resume?.();
}
