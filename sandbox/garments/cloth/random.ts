/** Returns a random number between the two, by default between 0 and 1. */
export type Random = (from?: number, to?: number) => number;

/** Random numbers that are always the same for the same seed, so that a picture can be drawn again. */
export function createRandom(seed: string): Random {
	let state = [...seed].reduce(
		(hash, letter) => Math.imul(hash ^ letter.charCodeAt(0), 16777619),
		2166136261,
	);
	return (from = 0, to = 1) => {
		state = (state + 0x6d2b79f5) | 0;
		let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
		mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
		return from + (((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32) * (to - from);
	};
}
