import context from "ambientbox";
import {
	canLockOrientation,
	lockOrientation,
	unlockOrientation as releaseOrientation,
} from "platform/orientation";

/** How long the screen takes to settle after it was locked or unlocked. */
const SETTLE_MS = 100;

/** Keeps the screen from turning, and calls back once it has settled. */
export function lockCurrentOrientation(done: () => void = () => {}): void {
	if (canTurn()) lockOrientation(context.device.getViewport().orientation);
	setTimeout(done, SETTLE_MS);
}

export function unlockOrientation(done: () => void = () => {}): void {
	if (canTurn()) releaseOrientation();
	setTimeout(done, SETTLE_MS);
}

/** False on phones whose screen was locked upright at the start of the app: it stays upright. */
function canTurn(): boolean {
	return canLockOrientation() && !context.cache.get("lockOrientation");
}
