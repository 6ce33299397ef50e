/*
 * Draws jackets and coats with the same code. The two exported functions choose the measures,
 * shapeOf joins these with the options, and tailored passes the resulting Shape to every helper.
 * It paints from back to front: the inside of the collar, then each front with its seam, pocket
 * and lapel, then buttons, sleeves and belt. Outlines are written for the positive side and
 * carried over by onSide, so helpers such as outerEdge and foot know nothing of sides.
 */
import type { Board } from "../cloth/Board";
import { ridge } from "../cloth/folds";
import {
	onSide,
	type Point,
	pathOf,
	points,
	type Side,
	sides,
} from "../cloth/outline";
import { sleeve } from "../parts/sleeve";
import { tiedBelt } from "../parts/tiedBelt";
import { collarInside, lapel } from "./lapels";
import { type Shape, shapeOf, type Tailored } from "./tailoring";

export function jacket(board: Board, options: Tailored): void {
	const cut = { hem: 322, closing: 204, loose: 0, isLong: false };
	tailored(board, shapeOf(options, cut));
}

export interface Coat extends Tailored {
	/**
	 * Changes the hem only. The closing, the looseness and the long cut remain those of a full
	 * coat.
	 */
	isShort?: boolean;
}

export function coat(board: Board, options: Coat): void {
	const hem = options.isShort ? 440 : 545;
	const cut = { hem, closing: 190, loose: 10, isLong: true };
	tailored(board, shapeOf(options, cut));
}

function tailored(board: Board, shape: Shape): void {
	const { collar, isBelted, isDoubleBreasted, isLong, closing, loose } = shape;
	collarInside(board, shape);
	/* The right front, on the viewer's left, lies on top. */
	for (const side of sides) {
		front(board, shape, side);
		if (collar !== "none")
			board.seam(
				onSide(points`54 124, 50 184, 54 ${isLong ? 268 : 244}`, side),
				0.4,
			);
		pocket(board, shape, side);
		lapel(board, shape, side);
	}
	// Drawn once and without onSide, so this small strip appears at positive x only. It waits
	// until both fronts and lapels are done.
	if (!isLong && collar === "notch" && !isDoubleBreasted)
		board.piece(points`44 108!, 74 102!, 75 111!, 45 117!`, {
			rim: 2,
			cast: 1,
			rumple: 0.3,
		});
	// A belt replaces the buttons down the front. It is drawn after the sleeves, so it lies over
	// them where they meet.
	if (!isBelted)
		for (const [x, y] of buttonsOf(shape))
			board.button(x, y, isLong ? 6 : 5, shape.buttons);
	for (const side of sides) sleeveOf(board, shape, side);
	if (isBelted) tiedBelt(board, closing, loose);
}

function front(board: Board, shape: Shape, side: Side): void {
	const { collar, hem, closing, loose, isLong, overlap } = shape;
	// Folds and the form take plain coordinates and need the sign here, while outlines get it from
	// onSide.
	const x = (value: number) => value * side;
	// Negative x carries the front past the middle by the overlap. Without a collar the front
	// closes right up to y 42. With one, the outline starts at the neck and leaves a slanting edge
	// down to the closing.
	const neck =
		collar === "none" ? points`${-overlap} 42!, 26 30, 40 0!` : points`36 0!`;
	// Without a collar no points are needed here, because the outline closes straight from the
	// foot up to the first point of the neck.
	const edge =
		collar === "none"
			? []
			: points`${-overlap} ${closing + 50}, ${-overlap} ${closing}!`;
	// The points must run in one direction around the front: neck, outer edge, foot, then up the
	// inner edge. Another order would make the outline cross itself.
	const outline = [...neck, ...outerEdge(shape), ...foot(shape), ...edge];
	const hang = isLong
		? [
				ridge([x(60), 260, 4], [x(74), hem + 4, 24], 0, 0.6),
				ridge([x(22), 300, 4], [x(26), hem + 4, 20], 0, 0.5),
				ridge([x(94), 300, 4], [x(100), hem, 16], 0, 0.4),
			]
		: [ridge([x(70), 226, 4], [x(78), hem, 18], 0, 0.5)];
	// Mirroring swaps and negates the two ends of the range. With no extra width it is -30 to 106
	// on one side and -106 to 30 on the other.
	const right = 106 + loose;
	board.piece(onSide(outline, side), {
		across: side === 1 ? [-30, 0, right, 12] : [-right, 0, 30, 12],
		cast: side === 1 ? 0 : 4,
		castShare: 0.6,
		form: [`<ellipse cx="${x(46)}" cy="134" rx="32" ry="36"/>`],
		folds: [
			ridge([x(92), 140, 14], [x(50), 190, 3], x(6), 0.6),
			ridge([x(84), 214, 10], [x(20), 208, 3], x(3), 0.5),
			...hang,
		],
		creases: [
			ridge([x(90), 134, 7], [x(58), 160, 1], x(4), 0.6),
			ridge([x(88), 208, 5], [x(40), 214, 1], x(3), 0.5),
		],
		over:
			braid(
				shape,
				points`${-overlap} ${hem + 20}, ${-overlap} 42!, 26 30, 40 0!`,
				side,
			) +
			braid(
				shape,
				points`${-overlap} ${hem + 3}, 30 ${hem + 2}, 110 ${hem - 6}`,
				side,
			),
	});
}

/**
 * The extra width grows on the way down. For a coat with loose at 10 it adds 4 at the shoulder, 10
 * at y 214 and 15 at the hem, which ends at 108 + 15 = 123.
 */
function outerEdge({ hem, loose, isLong }: Shape): Point[] {
	const shoulder = points`${100 + loose * 0.4} 22!, ${91 + loose * 0.4} 64, ${88 + loose * 0.4} 106`;
	const waist = points`${94 + loose * 0.5} 138!, ${84 + loose} 214, ${96 + loose} 296`;
	const end = isLong
		? points`${103 + loose * 1.2} ${hem - 125}, ${108 + loose * 1.5} ${hem - 4}!`
		: points`${100 + loose} ${hem - 4}!`;
	return [...shoulder, ...waist, ...end];
}

function foot({ hem, isLong, isSquare, overlap }: Shape): Point[] {
	if (isLong) return points`20 ${hem + 8}, ${-overlap} ${hem + 6}!`;
	if (isSquare) return points`30 ${hem + 5}, ${-overlap} ${hem + 6}!`;
	// The rounded foot leaves the hem early and climbs to the inner edge. A jacket with an overlap
	// of 12 and a hem of 322 ends at -8 296 instead of in a corner.
	return points`56 ${hem + 6}, 18 ${hem + 5}, ${4 - overlap} ${hem - 26}`;
}

function braid(
	{ trim }: Shape,
	outline: Point[],
	side: Side,
	width = 9,
): string {
	// An empty string lets callers join or pass on the result without asking whether there is a
	// trim.
	if (!trim) return "";
	const path = pathOf(onSide(outline, side), true);
	return `<path d="${path}" fill="none" stroke="${trim}" stroke-width="${width}"/>`;
}

function pocket(board: Board, shape: Shape, side: Side): void {
	const { collar, isLong, buttons } = shape;
	const y = isLong ? 270 : 240;
	// A pocket named in the options wins. Otherwise a garment without a collar gets patches and
	// the others get flaps.
	const kind = shape.pocket ?? (collar === "none" ? "patch" : "flap");
	if (kind === "flap")
		board.piece(
			onSide(
				points`34 ${y}!, 82 ${y - 5}!, 83 ${y + 14}!, 35 ${y + 19}!`,
				side,
			),
			{ rim: 3, cast: 1.5, rumple: 0.3, turn: -3 * side },
		);
	if (kind === "welt")
		board.piece(
			onSide(
				points`50 ${y - 14}!, 62 ${y - 17}!, 80 ${y + 44}!, 68 ${y + 48}!`,
				side,
			),
			{ rim: 3, cast: 1.5, rumple: 0.3 },
		);
	if (kind !== "patch") return;
	board.piece(
		onSide(
			points`28 ${y - 14}!, 80 ${y - 18}!, 82 ${y + 32}!, 56 ${y + 38}, 30 ${y + 36}!`,
			side,
		),
		{
			rim: 4,
			cast: 2,
			rumple: 0.4,
			over: braid(shape, points`26 ${y - 11}, 84 ${y - 15}`, side, 7),
		},
	);
	// Only patch pockets come this far, so a flap or welt on a collarless jacket has no button.
	if (collar === "none") board.button(54 * side, y - 6, 4, buttons);
}

function buttonsOf(shape: Shape): [x: number, y: number][] {
	const { collar, isDoubleBreasted, isLong, closing } = shape;
	// Tested first, so a double row also wins over a missing collar. Each height gives a pair at
	// 24 on either side: for a jacket closing at 204, rows at 214 and 258.
	if (isDoubleBreasted)
		return (isLong ? [10, 54, 98] : [10, 54]).flatMap((down) => [
			[-24, closing + down],
			[24, closing + down],
		]);
	// These heights are fixed, because a collarless front closes from the neck and not from the
	// closing.
	if (collar === "none") return [66, 114, 162, 210, 258].map((y) => [0, y]);
	return (isLong ? [8, 70, 132] : [8, 50]).map((down) => [0, closing + down]);
}

function sleeveOf(board: Board, shape: Shape, side: Side): void {
	const { loose, isLong, trim, buttons } = shape;
	// The sleeve reports where its wrist lies, measured outwards without a sign, so trimmings are
	// placed from it and then carried to the side.
	const { x, y, width } = sleeve(board, side, {
		tip: [100 + loose * 0.4, 22],
		pit: [90 + loose * 0.4, 138],
		length: isLong ? 312 : 300,
		wide: 47 + loose * 0.6,
		end: 40 + loose * 0.4,
		out: 38 + loose * 0.4,
	});
	// The wrist has one finish: a braid if there is a trim, otherwise a seam on a coat or three
	// buttons on a jacket.
	if (trim)
		board.draw(
			braid(shape, points`${x - width} ${y - 1}, ${x} ${y - 4}`, side),
		);
	else if (isLong)
		board.seam(
			onSide(points`${x - width} ${y - 30}, ${x + 1} ${y - 32}`, side),
			0.35,
		);
	else
		for (const up of [12, 23, 34])
			board.button((x - 7) * side, y - up, 2.8, buttons);
}
