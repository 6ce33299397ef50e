/**
 * Whether less than `limitMs` has passed since a time of `Date.now()`. It says no when the phone's
 * clock was set back: otherwise old data would count as new until the clock has caught up.
 */
export function isRecent(time: number, limitMs: number): boolean {
	return Math.abs(Date.now() - time) < limitMs;
}
