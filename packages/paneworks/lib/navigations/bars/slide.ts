import { Move, type MoveKind } from "layerdeck";

/** The distance that the parts of a bar move, in percent of their width. */
const DISTANCE = 40;

/**
 * The positions of the parts at the beginning of a step and at its progress: 1 is in place, 0
 * is outside.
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
