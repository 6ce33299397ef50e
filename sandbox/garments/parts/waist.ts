/*
 * Draws the inside of the back and the band in front of it; the band's upper edge dips to 8 in the
 * middle, where the back rises to -12, so the back shows between them.
 */
import type { Board } from "../cloth/Board";
import { points } from "../cloth/outline";

/** The inside of the back, which shows above a waistband. */
export function waistInside(board: Board): void {
	board.piece(points`-68 -4!, 0 -12, 68 -4!, 66 10, 0 14, -66 10`, {
		dark: 0.5,
		rumple: 0,
		isInside: true,
		isBare: true,
	});
	board.label(-3);
}

/**
 * Both edges dip by 8 in the middle, so the band is equally high everywhere.
 */
export function waistband(board: Board, height: number): void {
	board.piece(
		points`-69 0!, 0 8, 69 0!, 71 ${height}!, 0 ${height + 8}, -71 ${height}!`,
		{ across: [-70, 0, 70, 0], rim: 5, cast: 1.5 },
	);
}
