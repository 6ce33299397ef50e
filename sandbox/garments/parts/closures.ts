/*
 * Draws what closes a shirt at the front: the buttoned band and two kinds of collar. Each collar
 * half is described once and carried to both sides.
 */
import type { Board } from "../cloth/Board";
import { onSide, points, sides } from "../cloth/outline";

/** A band down the middle, with its buttons. */
export function frontBand(board: Board, from: number, to: number): void {
	board.piece(points`-9 ${from}!, 9 ${from - 8}!, 9 ${to}!, -9 ${to}!`, {
		rim: 3,
		across: [-14, 0, 14, 0],
		rumple: 0.6,
		cast: 1.5,
		castShare: 0.35,
	});
	for (const x of [-6.4, 6.4])
		board.stitch(points`${x} ${from}, ${x} ${to - 1}`);
	// The last 16 above the end stay free. From 60 to 347 this gives seven buttons, at 84 and then
	// every 41 down to 330.
	for (let y = from + 24; y < to - 16; y += 41) board.button(0, y);
}

export function shirtCollar(board: Board): void {
	for (const side of sides)
		board.piece(
			onSide(
				points`3 62!, 22 34, 36 2, 30 -14!, 40 -16, 50 0, 56 20, 44 74!, 24 66`,
				side,
			),
			{
				rim: 4,
				across: side === 1 ? [0, 0, 60, 10] : [-60, 0, 0, 10],
				cast: 3,
				rumple: 0.5,
				turn: 24 * side,
			},
		);
	// A second loop, so the stitches come after both halves and neither half can cover them.
	for (const side of sides)
		board.stitch(onSide(points`7 62, 25 64, 42 70, 53 22, 46 2`, side));
}

export function bandCollar(board: Board): void {
	for (const side of sides)
		board.piece(
			onSide(
				points`1 68!, 20 38, 34 8, 32 -12!, 41 -13!, 45 6, 30 44, 10 74!`,
				side,
			),
			{ rim: 3, cast: 1.5, rumple: 0.3, turn: 20 * side },
		);
}
