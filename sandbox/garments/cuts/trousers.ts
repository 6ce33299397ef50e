/*
 * Draws trousers from the inside of the waist outwards: both legs with their seams, the fly, the
 * waistband, then belt loops and button. The loops and the button lie on the waistband and so must
 * follow it. The legs get their measures from one shared Leg for each side.
 */
import type { Board } from "../cloth/Board";
import { points } from "../cloth/outline";
import { waistband, waistInside } from "../parts/waist";
import { type Leg, legSeams, legs, trouserLeg } from "./trouserLeg";

export interface Trousers {
	leg?: keyof typeof legs;
	length?: "crop" | "long";
	/** Colour of the thread with which denim is sewn. */
	thread?: string;
}

const BRASS = "#a5794a";

export function trousers(board: Board, options: Trousers): void {
	const { leg = "straight", length = "long", thread } = options;
	const hem = length === "crop" ? 500 : 560;
	waistInside(board);
	// The order matters: the leg at positive x comes second and lies over the other in the middle.
	for (const side of [-1, 1] as const) {
		const shape: Leg = { ...legs[leg], name: leg, side, hem, thread };
		trouserLeg(board, shape);
		legSeams(board, shape);
	}
	board.seam(points`0 24, 1 100, 0 150`);
	board.seam(points`15 24, 15 84, 4 112`, 0.35);
	if (thread) board.stitch(points`12 24, 12 83, 3 108`, thread);
	waistband(board, 24);
	for (const x of [-48, -22, 30, 52]) beltLoop(board, x);
	// Brass goes with denim only. Without a thread no colour is passed.
	board.button(2, 19, 4.6, thread && BRASS);
}

function beltLoop(board: Board, x: number): void {
	// Loops sit higher towards the sides, as the waist curves: 4.02 at x -22 but 1.68 at x -48.
	const y = 6 - Math.abs(x) * 0.09;
	board.piece(
		points`${x - 3} ${y}!, ${x + 3} ${y}!, ${x + 3} ${y + 27}!, ${x - 3} ${y + 27}!`,
		{ rim: 2, cast: 1, rumple: 0 },
	);
}
