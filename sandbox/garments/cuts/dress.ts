/*
 * Draws a dress from the inside of the neck outwards: first the skirt and bodice, then the front
 * band or neck edge, the sleeves, the collar and the belt. Two ways of cutting share the same
 * neckline, armhole and darts: a straight one in a single fall of cloth, and a flared one with a
 * separate skirt under a bodice. Later parts cover the edges of earlier ones, so the order of
 * calls matters.
 */
import type { Board } from "../cloth/Board";
import { ridge, ridges } from "../cloth/folds";
import { mirror, onSide, points, sides } from "../cloth/outline";
import { frontBand, shirtCollar } from "../parts/closures";
import { fall } from "../parts/fall";
import {
	armhole,
	bust,
	type Neck,
	neckEdge,
	neckInside,
	neckline,
} from "../parts/neckline";
import { cuff, sleeve } from "../parts/sleeve";

export interface Dress {
	length?: keyof typeof hems;
	/** A collar makes it a shirt dress, buttoned down to the hem. */
	neck?: Neck;
	/** Half the width of the hem. Below 112 the dress is cut straight. */
	flare?: number;
	sleeve?: "short" | "long" | "puff";
	/** True for a belt of the same cloth, or the colour of a leather belt. */
	belt?: boolean | string;
}

/**
 * Heights of the hem on the board, measured downwards from the same zero as WAIST, and not lengths
 * of cloth.
 */
const hems = { mini: 400, knee: 490, midi: 580, long: 670 };
const WAIST = 212;

export function dress(board: Board, options: Dress): void {
	const { length = "midi", neck = "crew", belt } = options;
	const isSlip = neck === "slip";
	// The default depends on the neck, so it can't be set together with the others above. A slip
	// is cut straight whatever its flare, even at its default of 118.
	const { flare = isSlip ? 118 : 140 } = options;
	const hem = hems[length];
	neckInside(board, neck);
	if (isSlip || flare < 112) straightDress(board, neck, flare, hem);
	else flaredDress(board, neck, flare, hem);
	if (neck === "collar") frontBand(board, 62, hem + 12);
	else neckEdge(board, neck);
	if (options.sleeve) sleeves(board, options.sleeve);
	// The collar waits until the sleeves are on, although its band was drawn before them.
	if (neck === "collar") shirtCollar(board);
	// With true, the belt gets no colour of its own and no buckle; a colour brings both.
	if (belt) beltOf(board, belt === true ? undefined : belt);
}

const darts = () => ridges([88, 124, 7], [48, 144, 1], 5, 0.6);

function straightDress(
	board: Board,
	neck: Neck,
	flare: number,
	hem: number,
): void {
	const isSlip = neck === "slip";
	const folds = isSlip
		? [
				ridge([-44, 62, 5], [20, 104, 3], 16, 0.7),
				ridge([46, 60, 5], [-14, 118, 3], -18, 0.6),
			]
		: ridges([90, 330, 6], [50, 318, 1], 4, 0.35);
	// The last point of the edge lies one unit outside the middle between hip and hem. A flare of
	// 118 and a hem at 580 give 108.5, 443.
	fall(board, {
		top: 74,
		hem: flare,
		from: WAIST,
		to: hem,
		above: neckline(neck),
		edge: [
			...armhole(neck),
			...points`89 152, 75 ${WAIST}, 97 306, ${(97 + flare) / 2 + 1} ${(306 + hem) / 2}`,
		],
		wave: isSlip ? 1 : 0.5,
		form: bust,
		creases: [
			...darts(),
			...ridges([76, WAIST + 4, 6], [40, WAIST - 4, 1], 3, 0.5),
			...ridges([78, WAIST - 14, 5], [50, WAIST - 22, 1], 3, 0.35),
			...folds,
		],
	});
	if (isSlip) return;
	for (const side of sides)
		board.seam(onSide(points`47 150, 41 ${WAIST}, 50 290`, side), 0.35);
}

/** A skirt that falls from the waist, and the bodice over it. */
function flaredDress(
	board: Board,
	neck: Neck,
	flare: number,
	hem: number,
): void {
	// The skirt comes first because the bodice dips 5 units below the waist in the middle and
	// hides the join.
	fall(board, {
		top: 73,
		hem: flare,
		from: WAIST,
		to: hem,
		isGathered: flare > 120,
	});
	const side = [...armhole(neck), ...points`89 152`];
	const waist = points`73 ${WAIST}!, 0 ${WAIST + 5}, -73 ${WAIST}!`;
	board.piece([...neckline(neck), ...side, ...waist, ...mirror(side)], {
		across: [-94, 0, 94, 16],
		form: bust,
		creases: [
			...darts(),
			...ridges([72, 204, 5], [30, 198, 1], 2, 0.4),
			ridge([-74, 190, 5], [-36, 186, 1], -3, 0.5),
			ridge([60, 180, 4], [20, 192, 1], 3, 0.4),
		],
	});
	board.seam(points`-73 ${WAIST}, 0 ${WAIST + 5}, 73 ${WAIST}`, 0.5);
}

function sleeves(board: Board, kind: NonNullable<Dress["sleeve"]>): void {
	const cut = {
		short: { length: 94, out: 32, end: 50 },
		long: { length: 280, out: 44, wide: 46 },
		puff: { length: 280, out: 44, wide: 56, puff: 14 },
	}[kind];
	for (const side of sides) {
		// The sleeve returns the wrist that the cuff is built on, so it must be made first. Short
		// sleeves end without a cuff.
		const wrist = sleeve(board, side, {
			tip: [95, 24],
			pit: [86, 130],
			...cut,
		});
		if (kind !== "short") cuff(board, wrist);
	}
}

function beltOf(board: Board, leather?: string): void {
	board.piece(
		points`-75 ${WAIST - 12}!, 0 ${WAIST - 7}, 75 ${WAIST - 12}!,
			76 ${WAIST + 12}!, 0 ${WAIST + 17}, -76 ${WAIST + 12}!`,
		{
			color: leather,
			across: [-76, 0, 76, 0],
			rim: 6,
			cast: 2,
			creases: [
				ridge([-60, WAIST, 5], [-14, WAIST + 4, 2], 2, 0.6),
				ridge([60, WAIST + 4, 4], [16, WAIST + 2, 2], 2, 0.6),
			],
		},
	);
	if (leather) buckle(board, WAIST - 10);
}

/**
 * The frame is 29 high, from 202 to 231, and so stands out above and below the belt, which runs
 * from 205 to 229 in the middle.
 */
function buckle(board: Board, y: number): void {
	const frame = (color: string, width: number) =>
		board.draw(
			`<rect x="-13" y="${y}" width="26" height="29" rx="3" fill="none" stroke="${color}" stroke-width="${width}"/>`,
		);
	frame("#8a6d35", 4.4);
	frame("#d2b06c", 3);
}
