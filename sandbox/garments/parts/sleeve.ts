/*
 * Draws sleeves and cuffs on a board, for one side of the body at a time. A sleeve's options
 * become a full shape, from which either the short or the long outline and folds are made and
 * drawn as one piece. The wrist that this returns tells the cuff where to go, so the sleeve has to
 * be drawn first. Positions are worked out for side 1 and mirrored only on drawing: outlines by
 * onSide, ridges by multiplying x by the side.
 */
import type { Board } from "../cloth/Board";
import { ridge } from "../cloth/folds";
import type { Lay } from "../cloth/lay";
import { round } from "../cloth/numbers";
import { onSide, type Point, points, type Side } from "../cloth/outline";
import type { Random } from "../cloth/random";

type Spot = [x: number, y: number];

interface Options {
	/** The end of the shoulder, and the armpit. */
	tip: Spot;
	pit: Spot;
	length: number;
	/** How far the sleeve is from the body. */
	out?: number;
	/** The widths at the elbow and at the wrist. */
	wide?: number;
	end?: number;
	/**
	 * A puff of 20 moves the elbow out by 10 and the inner edge there in by 6, and adds 20 on both
	 * sides just above the wrist, which keeps its width. The short outline ignores it.
	 */
	puff?: number;
}

/** The end of a sleeve. */
interface Wrist {
	/**
	 * The outer edge of the wrist, before mirroring. The width reaches from here towards the body.
	 */
	x: number;
	y: number;
	width: number;
	side: Side;
}

interface Shape extends Required<Options> {
	elbow: Spot;
	wrist: Spot;
	side: Side;
}

/** A sleeve up to this length ends above the elbow. */
const SHORT = 150;

export function sleeve(board: Board, side: Side, options: Options): Wrist {
	const shape = shapeOf(board.random, side, options);
	const { tip, pit, length, elbow, wrist, end } = shape;
	// A length of exactly 150 makes a long sleeve.
	const isShort = length < SHORT;
	// The outline runs from the tip down the outer edge and back up to the armpit. These two
	// points lead it from there to the tip again.
	const armhole = points`${pit[0] - 2} ${pit[1] - 36}, ${tip[0] - 9} ${tip[1] + 32}`;
	const outline = isShort ? shortOutline(shape) : longOutline(shape);
	// On the mirrored side both values change sign and swap places, so that the smaller x still
	// comes first.
	const [inner, outer] = [round(pit[0] - 6), round(elbow[0] + 4)];
	board.piece(onSide([...outline, ...armhole], side), {
		turn: -8 * side,
		across: side === 1 ? [inner, 150, outer, 156] : [-outer, 150, -inner, 156],
		cast: -4 * side,
		castShare: 0.6,
		...(isShort ? shortFolds(shape) : longFolds(shape, board.random)),
	});
	return { x: wrist[0], y: wrist[1], width: end, side };
}

export function cuff(
	board: Board,
	{ x, y, width, side }: Wrist,
	options: Lay & { height?: number; grow?: number } = {},
): void {
	// Without height and grow, the rest is a plain Lay. It is spread last below, so a caller can
	// override the rim, the turn and the other defaults.
	const { height = 24, grow = 0, ...lay } = options;
	// The upper edge starts 3 above the wrist, so the cuff overlaps the end of the sleeve. A
	// positive grow moves both sides inwards: with a width of 34, the lower edge measures 37 for a
	// grow of 0 and 29 for 4.
	const outline = points`${x + 1 - grow} ${y - 3}!, ${x + 3 - grow} ${y + height}!,
		${x - width * 0.5} ${y + height + 4}, ${x - width + grow} ${y + height + 2}!,
		${x - width - 1 + grow} ${y - 1}!, ${x - width * 0.5} ${y + 2}`;
	const [inner, outer] = [round(x - width), round(x)];
	board.piece(onSide(outline, side), {
		across: side === 1 ? [inner, 0, outer, 0] : [-outer, 0, -inner, 0],
		rim: 5,
		rumple: 0.5,
		turn: -6 * side,
		...lay,
	});
}

function shapeOf(random: Random, side: Side, options: Options): Shape {
	const { tip, pit, length, out = 46, wide = 50, end = 34, puff = 0 } = options;
	const wrist: Spot = [tip[0] + out + random(-3, 3), tip[1] + length];
	// The elbow lies halfway between the outer edge of the upper arm and the wrist, plus 3. With
	// an armpit at x = 90, a width of 50, a wrist at x = 141 and no puff, that is (90 + 50 + 141)
	// / 2 + 3 = 143.5.
	const elbow: Spot = [
		(pit[0] + wide + wrist[0] + puff) / 2 + 3,
		tip[1] + length * 0.58,
	];
	return { tip, pit, length, out, wide, end, puff, elbow, wrist, side };
}

/**
 * The maximum keeps the inner end of the hem at least 8 below the armpit. With the tip at y = 24
 * and the armpit at y = 130, a length of 100 gives 138 instead of 122, while a length of 130 gives
 * 152.
 */
function shortOutline({ tip, pit, length, out, end }: Shape): Point[] {
	const [x, top] = tip;
	const bottom = top + length;
	return points`${x - 1} ${top}!, ${x + 14} ${top + 14}, ${x + out * 0.75} ${top + length * 0.6},
		${x + out} ${bottom - 8}!, ${x + out - end * 0.5} ${bottom},
		${pit[0] + 3} ${Math.max(pit[1] + 8, bottom - 2)}!, ${pit[0]} ${pit[1] - 4}!`;
}

function shortFolds({ tip, pit, length, out, side }: Shape): Lay {
	// The ridges don't pass through onSide, so their x values are mirrored here, and their bends
	// change sign with the side.
	const x = (value: number) => value * side;
	const bottom = tip[1] + length;
	return {
		creases: [
			ridge(
				[x(pit[0] + 4), pit[1] - 4, 6],
				[x(tip[0] + 14), pit[1] - 40, 1],
				4 * side,
				0.6,
			),
			ridge(
				[x(pit[0] + 8), pit[1] + 2, 6],
				[x(tip[0] + out - 8), bottom - 30, 1],
				3 * side,
				0.5,
			),
		],
	};
}

function longOutline(shape: Shape): Point[] {
	const { tip, pit, elbow, wrist, wide, end, puff } = shape;
	// The inner edge at the elbow is set by the mean of both widths: for 50 and 34 without a puff,
	// it is 42 + 3 = 45 inside the outer edge.
	const inner = elbow[0] - (wide + end) / 2 - puff * 0.8 - 3;
	return points`${tip[0] - 1} ${tip[1]}!, ${tip[0] + 15} ${tip[1] + 13},
		${pit[0] + wide - 7} ${pit[1] - 46}, ${pit[0] + wide} ${pit[1] + 10}, ${elbow[0]} ${elbow[1]},
		${wrist[0] + 2 + puff} ${wrist[1] - 58}, ${wrist[0]} ${wrist[1]}!,
		${wrist[0] - end} ${wrist[1] + 2}!, ${wrist[0] - end - puff - 4} ${wrist[1] - 54},
		${inner} ${elbow[1]}, ${pit[0] + 3} ${pit[1] + 14}, ${pit[0]} ${pit[1]}!`;
}

/** The folds of a long sleeve start at the armpit, the elbow and the wrist. */
function longFolds(shape: Shape, random: Random): Lay {
	const { tip, pit, elbow, wrist, wide, end, side } = shape;
	const x = (value: number) => value * side;
	const inner = elbow[0] - wide;
	const bend = elbow[1];
	const folds = [
		ridge(
			[x(pit[0] + 6), pit[1] + 2, 13],
			[x(tip[0] + 22), pit[1] - 44, 3],
			5 * side,
			0.7,
		),
		ridge(
			[x(inner + 2), bend + 2, 14],
			[x(elbow[0] - 6), bend - 22, 3],
			4 * side,
			0.8,
		),
		ridge(
			[x(inner + 4), bend + 18, 12],
			[x(elbow[0] - 4), bend + 30, 3],
			-3 * side,
			0.6,
		),
		ridge(
			[x(tip[0] + 12), tip[1] + 30, 8],
			[x(elbow[0] - wide * 0.35), bend - 30, 12],
			3 * side,
			0.5,
		),
		ridge(
			[x(elbow[0] - wide * 0.3), bend + 50, 8],
			[x(wrist[0] - end * 0.4), wrist[1] - 8, 12],
			2 * side,
			0.45,
		),
	];
	// The last four creases cross the sleeve above the wrist at random. The one for 18 starts 18
	// to 26 above it, near the inner edge, and ends 8 to 30 above it, near the outer one.
	const creases = [
		ridge(
			[x(inner + 2), bend - 4, 6],
			[x(elbow[0] - 18), bend - 34, 1],
			4 * side,
			0.7,
		),
		ridge(
			[x(inner + 4), bend + 10, 6],
			[x(elbow[0] - 12), bend + 6, 1],
			-3 * side,
			0.7,
		),
		ridge(
			[x(pit[0] + 4), pit[1] + 10, 5],
			[x(pit[0] + 32), pit[1] - 20, 1],
			3,
			0.5,
		),
		...[72, 52, 34, 18].map((above) =>
			ridge(
				[
					x(wrist[0] - end - 2 + random(0, 6)),
					wrist[1] - above - random(0, 8),
					5,
				],
				[x(wrist[0] - random(2, 12)), wrist[1] - above - random(-10, 12), 1],
				random(-5, 5),
				random(0.25, 0.6),
			),
		),
	];
	return { folds, creases };
}
