const AGAIN_MS = 500;

let last = { address: "", time: Number.NEGATIVE_INFINITY };

/** Whether the same link was opened just before: by a tap that came twice, or by two who told of it. */
export function isRepeated(address: string): boolean {
	const time = performance.now();
	const isSame = address === last.address && time - last.time < AGAIN_MS;
	last = { address, time };
	return isSame;
}
