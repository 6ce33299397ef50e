/*
 * Draws a tied belt as four pieces: the band, a long end, a shorter end and the knot. All heights
 * are counted from the waist, so the whole belt moves with it. The knot comes last because it has
 * to cover the upper edges of both ends and the middle of the band.
 */
import type { Board } from "../cloth/Board";
import { ridge, ridges } from "../cloth/folds";
import type { Lay } from "../cloth/lay";
import { points } from "../cloth/outline";

/** A belt of the same cloth around the waist, tied in front. */
export function tiedBelt(board: Board, waist: number, loose: number): void {
	// Half the length of the upper edge: a loose of 10 gives a band from -96 to 96.
	const side = 86 + loose;
	board.piece(
		points`${-side} ${waist + 12}!, 0 ${waist + 20}, ${side} ${waist + 12}!,
			${side + 1} ${waist + 38}!, 0 ${waist + 46}, ${-side - 1} ${waist + 38}!`,
		{
			across: [-90, 0, 90, 0],
			rim: 6,
			cast: 3,
			creases: ridges([70, waist + 26, 6], [20, waist + 34, 2], 3, 0.6),
		},
	);
	const end: Lay = { rim: 5, cast: 4 };
	board.piece(
		points`-4 ${waist + 34}!, 20 ${waist + 32}!, 34 ${waist + 130}, 40 ${waist + 190}!, 16 ${waist + 194}!, 10 ${waist + 120}`,
		{
			...end,
			folds: [ridge([8, waist + 44, 6], [28, waist + 190, 9], 0, 0.6)],
		},
	);
	board.piece(
		points`-6 ${waist + 34}!, 14 ${waist + 36}!, 2 ${waist + 110}, -6 ${waist + 158}!, -30 ${waist + 154}!, -18 ${waist + 96}`,
		{
			...end,
			folds: [ridge([2, waist + 44, 6], [-18, waist + 154, 9], 0, 0.6)],
		},
	);
	board.piece(
		points`-14 ${waist + 14}!, 14 ${waist + 12}, 18 ${waist + 42}!, 0 ${waist + 48}, -16 ${waist + 44}!`,
		{
			rim: 6,
			cast: 3,
			folds: [ridge([-8, waist + 16, 8], [10, waist + 44, 6], 4, 0.8)],
		},
	);
}
