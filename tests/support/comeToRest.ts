import { passFrames } from "./passFrames";

/** A move begins some frames after it was asked for. */
const STILL_FRAMES = 8;

/**
 * Until nothing on the screen has moved for some frames, however slow the machine is.
 * What moves without the browser's knowledge is told by `isBusy`.
 */
export async function comeToRest(isBusy = () => false): Promise<void> {
	for (let still = 0; still < STILL_FRAMES; still++) {
		await passFrames(1);
		if (isBusy() || document.getAnimations().some(isMoving)) still = 0;
	}
	// Moves are tidied up by timers, which are due by now.
	await new Promise((resolve) => setTimeout(resolve));
}

/** What turns for ever, as a sign of waiting does, doesn't count. */
function isMoving({ playState, effect }: Animation): boolean {
	const { endTime } = effect?.getComputedTiming() ?? {};
	return playState === "running" && endTime !== Number.POSITIVE_INFINITY;
}
