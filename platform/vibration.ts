import { plugin } from "./bridge";

interface VibrationPlugin {
	vibrate(durationMs: number): void;
}

/** The taps that an iPhone gives in place of a vibration. */
interface HapticsPlugin {
	notify(type: HapticType, felt: () => void, failed: () => void): void;
}

declare module "./bridge" {
	interface Plugins {
		vibration: VibrationPlugin;
		haptics: HapticsPlugin;
	}
}

export type HapticType = "success" | "warning" | "error";

/** Some web views can vibrate by themselves. */
export function vibrate(durationMs: number): void {
	const vibration = plugin("vibration");
	if (vibration) vibration.vibrate(durationMs);
	else navigator.vibrate?.(durationMs);
}

/** Calls back when nothing could be felt. */
export function playHaptic(type: HapticType, failed: () => void): void {
	const haptics = plugin("haptics");
	if (haptics) haptics.notify(type, () => {}, failed);
	else failed();
}
