import context from "ambientbox";
import {
	type HapticType,
	playHaptic,
	vibrate as vibrateFor,
} from "platform/vibration";

const DURATION_MS = 500;

export function vibrate(durationMs?: number): void {
	vibrateFor(durationMs || DURATION_MS);
}

/**
 * Lets the customer feel whether something succeeded or failed. Phones without haptics only
 * vibrate.
 */
export function tapticNotification(type: HapticType = "success"): void {
	if (context.device.isIos()) playHaptic(type, () => vibrate());
	else vibrate();
}
