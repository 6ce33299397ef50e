const REPEAT_MS = 500;

let last = { address: "", time: Number.NEGATIVE_INFINITY };

/** Whether the same link was opened just before. A double tap does that, and a message that two services report. */
export function isRepeated(address: string): boolean {
	const time = performance.now();
	const isSame = address === last.address && time - last.time < REPEAT_MS;
	last = { address, time };
	return isSame;
}
