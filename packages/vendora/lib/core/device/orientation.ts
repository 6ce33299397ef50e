import context from "ambientbox";
import {
	canLockOrientation,
	lockOrientation,
	unlockOrientation as releaseOrientation,
} from "platform/orientation";

/** The screen needs it to settle before something is shown on it. */
const SETTLE_MS = 100;

/** Keeps the screen as it stands, and calls back when it is quiet. */
export function lockCurrentOrientation(done: () => void = () => {}): void {
	if (isFree()) lockOrientation(context.device.getViewport().orientation);
	setTimeout(done, SETTLE_MS);
}

export function unlockOrientation(done: () => void = () => {}): void {
	if (isFree()) releaseOrientation();
	setTimeout(done, SETTLE_MS);
}

/** A phone that the boot has locked stays so. */
function isFree(): boolean {
	return canLockOrientation() && !context.cache.get("lockOrientation");
}
