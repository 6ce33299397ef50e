/*
 * Draws two low shoes from the side, toe to the left, as layers of pieces on the board. The order
 * of the layers differs: the loafer's upper goes over its sole, while the sneaker's rubber sole
 * goes over its upper and laces. In both, the lining comes before the upper, whose top edge then
 * cuts off what shows of the inside. The darkness is handed on to every piece, so that a whole
 * shoe can be dimmed at once.
 */
import type { Board } from "../cloth/Board";
import { mix } from "../cloth/colors";
import { ridge } from "../cloth/folds";
import { points } from "../cloth/outline";
import { heel, lining, sole } from "../parts/shoeParts";

export function loafer(board: Board, dark: number): void {
	sole(board, points`-188 175, -100 178, 60 178, 150 177`, 6, dark);
	heel(board, points`116 168!, 190 166!, 188 182!, 118 182!`, dark);
	lining(
		board,
		points`-34 78!, 20 72, 80 64, 130 52, 180 36!, 182 70, 110 104, 20 116, -30 108`,
		dark,
	);
	board.piece(
		points`-198 172!, -206 150, -190 124, -150 102, -96 84, -34 74!, -16 94, 40 102, 110 92,
			158 64, 180 36!, 192 42, 199 100, 190 170!, 60 174, -100 174`,
		{
			across: [-100, 50, -84, 186],
			rim: 9,
			rumple: 0.2,
			dark,
			folds: [
				ridge([-190, 148, 5], [-110, 108, 15], 8, 0.9),
				ridge([186, 50, 6], [188, 150, 12], 4, 0.6),
				ridge([-60, 150, 6], [100, 140, 8], 6, 0.3),
			],
		},
	);
	board.seam(points`-190 138, -166 122, -110 108, -56 104, -24 112`, 0.8);
	board.seam(points`-20 98, 38 107, 112 97, 162 69, 183 43`, 0.4);
	board.piece(
		points`-72 76!, -40 72!, -18 92, -8 128, -10 158!, -40 160!, -42 126, -54 98`,
		{
			rim: 4,
			rumple: 0.1,
			cast: 2,
			dark,
			folds: [ridge([-52, 84, 4], [-24, 156, 12], -8, 0.5)],
		},
	);
	// The slot in the strap, in the shoe's own colour mixed strongly with black, so it has to come
	// after the strap.
	board.draw(
		`<path d="M-44 108L-26 104" stroke="${mix(board.color, "#000000", 0.6)}" stroke-width="5" stroke-linecap="round"/>`,
	);
}

export function sneaker(board: Board, dark: number): void {
	const rubber = { color: "#f1ede4", rim: 4, rumple: 0, dark };
	lining(
		board,
		points`20 6!, 60 -14, 120 -8, 178 -22!, 184 30, 120 60, 40 50`,
		dark,
	);
	board.piece(
		points`-196 162!, -204 140, -190 116, -150 98, -92 80, -40 50, 18 6!, 40 22, 90 40,
			140 26, 174 -24!, 190 -16, 192 60, 190 162!`,
		{
			across: [-60, 20, -30, 186],
			rim: 10,
			rumple: 0.3,
			dark,
			folds: [
				ridge([-186, 140, 6], [-96, 100, 18], 8, 0.8),
				ridge([178, -10, 8], [180, 130, 14], 6, 0.6),
			],
			creases: [
				ridge([-96, 96, 6], [-80, 140, 2], 4, 0.5),
				ridge([-78, 90, 6], [-60, 136, 2], 4, 0.4),
			],
		},
	);
	board.piece(points`140 30!, 174 -24!, 190 -16, 192 40!, 164 46`, {
		color: mix(board.color, "#101010", 0.35),
		rim: 3,
		rumple: 0,
		cast: 1,
		dark,
	});
	board.stitch(points`-96 84, -70 112, -20 118, 40 100, 66 36`);
	board.stitch(points`-190 124, -150 122, -110 136, -96 158`);
	laces(board, dark);
	// Overlaps the upper, which ends at y = 162, by about ten units, so no gap shows between them.
	board.piece(
		points`-202 152!, -100 158, 60 156, 194 150!, 196 178!, 100 182, -100 182, -196 178!`,
		rubber,
	);
	board.seam(points`-200 164, -100 169, 60 167, 195 162`, 0.25);
}

/**
 * Laces are plain strokes and not pieces, so the darkness is mixed into their colour here. The
 * grey stroke below is 1.4 wider and leaves a 0.7 outline on each side.
 */
function laces(board: Board, dark: number): void {
	const lace = mix("#f7f4ee", "#000000", dark);
	for (const [x, y] of [
		[-68, 72],
		[-48, 60],
		[-28, 46],
		[-8, 30],
	])
		board.draw(
			`<path d="M${x} ${y}q16 4 26 18" fill="none" stroke="#8d857a" stroke-width="6.4" stroke-linecap="round"/><path d="M${x} ${y}q16 4 26 18" fill="none" stroke="${lace}" stroke-width="5" stroke-linecap="round"/>`,
		);
}
