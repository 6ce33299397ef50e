/*
 * Draws the sole, heel and lining of a shoe on a board that the caller passes in, with outlines
 * that the caller has worked out.
 */
import type { Board } from "../cloth/Board";
import { mix } from "../cloth/colors";
import { type Point, pathOf } from "../cloth/outline";

/** The height of the floor under the shoes. */
export const FLOOR = 180;

const LEATHER = "#c39a6e";
const LINING = "#dcc6aa";

export function sole(
	board: Board,
	outline: Point[],
	width: number,
	dark: number,
): void {
	const path = pathOf(outline, true);
	const draw = (shade: number, weight: number) =>
		board.draw(
			`<path d="${path}" fill="none" stroke="${mix(LEATHER, "#000000", shade)}" stroke-width="${weight}" stroke-linecap="round"/>`,
		);
	// The darker stroke comes first and is 1.4 wider, so 0.7 of it shows as a rim on each side of
	// the second one.
	draw(0.45, width + 1.4);
	draw(dark, width);
}

/** A low heel of leather. */
export function heel(board: Board, outline: Point[], dark: number): void {
	board.piece(outline, { color: "#4b382c", rim: 2, rumple: 0, dark });
}

export function lining(board: Board, outline: Point[], dark: number): void {
	// The inside starts at a darkness of 0.2, so a dark of 0.1 gives 0.3.
	board.piece(outline, {
		color: LINING,
		isInside: true,
		rumple: 0,
		rim: 8,
		dark: 0.2 + dark,
	});
}
