import { plugin } from "./bridge";

/** Follows the text size that the customer has set for the whole phone. */
interface AccessibilityPlugin {
	usePreferredTextZoom(follow: boolean): void;
}

declare module "./bridge" {
	interface Plugins {
		accessibility: AccessibilityPlugin;
	}
}

/** The app's texts keep the size that they are laid out for. */
export function ignoreTextZoom(): void {
	plugin("accessibility")?.usePreferredTextZoom(false);
}
