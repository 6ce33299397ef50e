import { Move, type MoveKind } from "layerdeck";

/** How far the sides of a bar give way, in percent of their own width. */
const DISTANCE = 40;

/**
 * Where the sides of a sliding bar begin a step and where it has them at the
 * given progress: 1 is in place, 0 is away.
 */
export default function slide(
	kind: MoveKind,
	progress: number,
): { start: string; end: string } {
	const away = DISTANCE * (1 - progress);
	switch (kind) {
		case Move.PUSH:
			return { start: shift(DISTANCE), end: shift(0) };
		case Move.DETACH:
			return { start: shift(0), end: shift(-away) };
		case Move.RESTORE:
			return { start: shift(-DISTANCE), end: shift(-away) };
		case Move.POP:
			return { start: shift(0), end: shift(away) };
	}
}

function shift(x: number): string {
	return `translate3d(${x}%, 0, 0)`;
}
