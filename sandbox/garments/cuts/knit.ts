/*
 * Draws a jumper, cardigan or sleeveless knit in layers: the inside of the neck, the body with its
 * ribbed hem, the button band, the sleeves or armhole ribs, and last the edge of the neck. One
 * half of the body's outline is written down and doubled. Its shoulder points have to agree with
 * the sleeves or ribs that are joined to them.
 */
import type { Board } from "../cloth/Board";
import { ridge, ridges } from "../cloth/folds";
import { series } from "../cloth/numbers";
import { both, onSide, type Point, points, sides } from "../cloth/outline";
import {
	type KnitNeck,
	knitNeckEdge,
	knitNeckInside,
	openings,
	rib,
} from "../parts/knitNeck";
import { bust } from "../parts/neckline";
import { cuff, sleeve } from "../parts/sleeve";

export interface Knit {
	neck?: KnitNeck;
	hasCables?: boolean;
	/** Buttoned down the front, as a cardigan. */
	isButtoned?: boolean;
	isSleeveless?: boolean;
	/** Extra width on each side. */
	loose?: number;
}

const HEM = 280;

export function knit(board: Board, options: Knit): void {
	const { neck = "crew", isSleeveless = false } = options;
	knitNeckInside(board, neck);
	body(board, options);
	if (options.isButtoned) buttonBand(board, neck);
	if (isSleeveless) armholeRibs(board);
	else sleeves(board);
	knitNeckEdge(board, neck);
}

function body(board: Board, options: Knit): void {
	const { neck = "crew", hasCables, isSleeveless } = options;
	// Without sleeves the body is narrower by default: half the hem is 90 - 4 = 86, against 100
	// with sleeves. The armhole itself doesn't move with this width.
	const { loose = isSleeveless ? -4 : 10 } = options;
	const shoulder = isSleeveless ? SLEEVELESS : SLEEVED;
	const side = points`${100 + loose} 200, ${98 + loose} ${HEM - 34}, ${90 + loose} ${HEM}!, 0 ${HEM + 6}`;
	board.piece(
		both([...openings[neck], ...points`44 2!`, ...shoulder, ...side]),
		{
			across: [-108, 0, 108, 12],
			form: bust,
			creases: hasCables ? cables() : [],
			folds: [
				...ridges([96, 136, 16], [48, 176, 4], 8, 0.7),
				...ridges([98 + loose, HEM - 18, 16], [40, HEM - 46, 4], 8, 0.6),
				ridge([-30, 190, 6], [-50, HEM - 10, 18], 4, 0.6),
				ridge([44, 200, 6], [40, HEM - 10, 16], 4, 0.5),
			],
		},
	);
	// Begins above the body's lower edge, by 8 units, so that the two overlap, and is a little
	// narrower at the bottom.
	const band = points`0 ${HEM - 2}, ${90 + loose} ${HEM - 8}!, ${86 + loose} ${HEM + 28}!, 0 ${HEM + 36}`;
	board.piece(both(band), { ...rib, across: [-100, 0, 100, 0], cast: 1 });
}

/** The edges from the end of the shoulder to the armpit. */
const SLEEVED: Point[] = points`106 30!, 97 72, 96 112, 101 142!`;
const SLEEVELESS: Point[] = points`88 20!, 78 66, 82 114, 99 146!`;

/**
 * Each of the five cables is 12 slanted ridges between two upright ones. They start 22 apart but
 * are 26 high, so neighbours overlap by 4. The last ends at 290, under the ribbed hem.
 */
function cables(): string[] {
	return [-62, -34, 0, 34, 62].flatMap((x) => [
		...series(12, (index) =>
			ridge([x - 6, 22 + index * 22, 9], [x + 6, 48 + index * 22, 9], 4),
		),
		...[-13, 13].map((beside) =>
			ridge([x + beside, 10, 3], [x + beside, HEM, 3], 0, 0.8),
		),
	]);
}

function buttonBand(board: Board, neck: KnitNeck): void {
	const from = neck === "v" ? 104 : 38;
	const to = HEM + 35;
	board.piece(points`-9 ${from}!, 9 ${from}!, 9 ${to}!, -9 ${to}!`, {
		...rib,
		rim: 3,
		cast: 1.5,
	});
	// A crew neck starts at 38 and gets seven buttons, from 60 to 288; a V neck starts at 104 and
	// gets five, from 126 to 278.
	for (let y = from + 22; y < to; y += 38) board.button(0, y, 5);
}

function armholeRibs(board: Board): void {
	for (const side of sides)
		board.piece(
			onSide(
				points`86 19!, 96 22!, 87 68, 91 112, 104 142!, 98 150!, 80 116, 76 68`,
				side,
			),
			{ ...rib, rim: 3, cast: 1 },
		);
}

function sleeves(board: Board): void {
	for (const side of sides) {
		// Tip and pit follow the first and last points of SLEEVED; change them together or the
		// sleeve comes away from the body.
		const wrist = sleeve(board, side, {
			tip: [106, 30],
			pit: [99, 142],
			length: 248,
			wide: 60,
			puff: 8,
			end: 42,
			out: 44,
		});
		cuff(board, wrist, { ...rib, height: 36, grow: 3 });
	}
}
