import { passFrames } from "./passFrames";

/** A movement can begin some frames after its cause. */
const STILL_FRAMES = 8;

/**
 * Waits until nothing on the screen has moved for some frames. `isBusy` tells of movements that
 * aren't animations of the browser.
 */
export async function comeToRest(isBusy = () => false): Promise<void> {
	for (let still = 0; still < STILL_FRAMES; still++) {
		await passFrames(1);
		if (isBusy() || document.getAnimations().some(isMoving)) still = 0;
	}
	// Lets the timers run that end a movement.
	await new Promise((resolve) => setTimeout(resolve));
}

/** An endless animation, such as a sign of waiting, doesn't count. */
function isMoving({ playState, effect }: Animation): boolean {
	const { endTime } = effect?.getComputedTiming() ?? {};
	return playState === "running" && endTime !== Number.POSITIVE_INFINITY;
}
