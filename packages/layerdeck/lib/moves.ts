/**
 * The steps of a transition, shared by pages and their bars: a view arrives on
 * top, is covered, is uncovered again, and leaves.
 */
export const Move = {
	PUSH: 0,
	DETACH: 1,
	RESTORE: 2,
	POP: 4,
} as const;

export type MoveKind = (typeof Move)[keyof typeof Move];
