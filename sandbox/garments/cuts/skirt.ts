/*
 * Draws a skirt as either pleated cloth or cloth that falls in loose folds, between an inside of
 * the waist painted first and a waistband painted last. The waistband has to come last because it
 * covers the upper edge of the cloth and of the button band. All lengths come from hems, and the
 * chosen height is handed to whichever branch draws the cloth.
 */
import type { Board } from "../cloth/Board";
import { ridge, ridges } from "../cloth/folds";
import { type Point, points } from "../cloth/outline";
import { fall, hemAt } from "../parts/fall";
import { waistband, waistInside } from "../parts/waist";

export interface Skirt {
	length?: keyof typeof hems;
	/** Half the width of the hem. Below 112 the skirt is cut straight. */
	flare?: number;
	/** How many pleats. */
	pleats?: number;
	isGathered?: boolean;
	/** Buttons down the front. */
	isButtoned?: boolean;
}

const hems = { mini: 230, knee: 330, midi: 430, long: 500 };

export function skirt(board: Board, options: Skirt): void {
	const { length = "midi", flare = 150, pleats, isGathered } = options;
	const hem = hems[length];
	// A straight skirt gets its width early, at the hips. With a flare of 100 the curve reaches 70
	// + 30 * 1.04 = 101.2, slightly wider than the hem itself.
	const isStraight = flare < 112;
	waistInside(board);
	// Zero pleats count as none and lead to the falling cloth. With pleats, isGathered has no
	// effect.
	if (pleats) pleated(board, pleats, flare, hem);
	else
		fall(board, {
			top: 70,
			hem: flare,
			from: 10,
			to: hem,
			isGathered,
			curve: isStraight
				? [
						[0.2, 0.9],
						[0.42, 1.04],
					]
				: [
						[0.18, 0.44],
						[0.45, 0.66],
					],
			creases: isStraight ? ridges([86, 60, 6], [40, 74, 1], 4, 0.4) : [],
		});
	if (options.isButtoned) buttons(board, hem);
	waistband(board, 22);
}

function pleated(
	board: Board,
	count: number,
	flare: number,
	hem: number,
): void {
	const folds: string[] = [];
	const creases: string[] = [];
	const bottom: Point[] = [];
	for (let index = 0; index < count; index++) {
		// Pleats run from right to left in shares from 1 to -1. With 4 pleats the first goes from
		// 1 to 0.5, with its middle at 0.75.
		const from = 1 - (2 * index) / count;
		const to = 1 - (2 * (index + 1)) / count;
		const middle = (from + to) / 2;
		// Each pleat ends 3 below the hem line and the next starts 3 above it at the same share,
		// which makes a step of 6 at every fold.
		bottom.push(
			...points`${from * flare} ${hemAt(from, hem) - 3}!, ${to * flare + 4} ${hemAt(to, hem) + 3}!`,
		);
		folds.push(
			ridge(
				[middle * 66, 16, 5],
				[middle * flare, hem + 20, (flare / count) * 0.9],
				0,
				0.55,
			),
		);
		creases.push(
			ridge([to * 67 + 1, 14, 2], [to * flare + 3, hem + 20, 7], 0, 0.9),
		);
	}
	// The hip lies 34% of the way from waist to hem width: 97.2 for a flare of 150.
	const hip = 70 + (flare - 70) * 0.34;
	board.piece(
		[...points`70 10!, ${hip} 96`, ...bottom, ...points`${-hip} 96, -70 10!`],
		{ across: [-flare * 0.9, 0, flare * 0.9, 20], folds, creases },
	);
}

function buttons(board: Board, hem: number): void {
	board.piece(points`-10 18!, 10 18!, 12 ${hem + 14}!, -12 ${hem + 14}!`, {
		rim: 3,
		cast: 2,
		rumple: 0.5,
	});
	// Stops before the hem: a mini of 230 gets buttons at 52, 98, 144 and 190.
	for (let y = 52; y < hem; y += 46) board.button(0, y, 5);
}
