/*
 * Draws one trouser leg in two steps: trouserLeg lays down the cloth, and legSeams adds the lines
 * that lie on it and so has to follow. Both work from the same Leg, whose widths are halves
 * measured from the middle of the leg. A thread turns the leg into denim, with worn places and
 * visible stitching. Without one the leg gets a pressed crease instead.
 */
import type { Board } from "../cloth/Board";
import { type End, ridge } from "../cloth/folds";
import { onSide, points, type Side } from "../cloth/outline";

/** Half the widths at the foot and at the knee, the middle of the leg, and how far the foot is outside it. */
export const legs = {
	slim: { foot: 36, knee: 40, middle: 56, lean: 6 },
	straight: { foot: 50, knee: 50, middle: 56, lean: 6 },
	wide: { foot: 74, knee: 64, middle: 66, lean: 20 },
	flare: { foot: 66, knee: 46, middle: 56, lean: 6 },
};

/**
 * One row of legs together with the side, the hem and the thread. The name is kept because folds
 * and creases depend on the cut as well as on the widths.
 */
export interface Leg {
	name: keyof typeof legs;
	side: Side;
	hem: number;
	thread?: string;
	foot: number;
	knee: number;
	middle: number;
	lean: number;
}

export function trouserLeg(board: Board, leg: Leg): void {
	const { side, hem, foot, knee, middle, lean, thread } = leg;
	// The middle of the foot, moved outwards by the lean. A wide leg has 66 + 20 = 86, so its foot
	// reaches from 12 to 160.
	const end = middle + lean;
	const inside = points`${end - foot + 4} ${hem - 5}!, ${end} ${hem - 12},
		${end + foot - 4} ${hem - 5}!, ${end} ${hem + 5}`;
	board.piece(onSide(inside, side), { dark: 0.6, rumple: 0, isInside: true });

	// Starts and ends at x 0, where the two legs meet, with the crotch at y 150. The knee stays at
	// y 300 whatever the hem. A straight leg is there from 9.8 to 112.4 wide.
	const outline = points`0 2!, 69 0!, 84 40, 96 84, 100 130, ${middle + knee + lean * 0.4 + 4} 300,
		${end + foot} ${hem - 1}!, ${end} ${hem + 9}, ${end - foot} ${hem + 1}!,
		${middle - knee + lean * 0.3 + 2} 300, 8 190, 0 150!`;
	// Only the leg at positive x casts a shadow, and a negative one, because trousers draws it
	// second, over the other leg. The range in across is written out for each side: -4 to 108 and
	// -106 to 4 for a straight leg.
	board.piece(onSide(outline, side), {
		across:
			side === 1
				? [middle - 60, 0, middle + 52, 10]
				: [-middle - 50, 0, 60 - middle, 10],
		cast: side === 1 ? -3 : 0,
		turn: -2 * side,
		folds: foldsOf(leg),
		creases: creasesOf(leg),
		over: thread && wornPlaces(board, leg),
	});
}

export function legSeams(board: Board, leg: Leg): void {
	const { side, hem, foot, knee, middle, lean, thread } = leg;
	const end = middle + lean;
	const pocket = onSide(points`54 26, 68 62, 76 98`, side);
	const bottom = onSide(
		points`${end - foot + 2} ${hem - 14}, ${end} ${hem - 5}, ${end + foot - 2} ${hem - 15}`,
		side,
	);
	board.seam(pocket);
	board.seam(bottom, 0.35);
	// The crease runs down the middle of the leg and follows the lean to the foot. Returning here
	// keeps the outer seam and all stitching for denim.
	if (!thread) {
		const crease = points`${middle - 6} 40, ${middle} 160, ${middle + lean * 0.4} 300, ${end} ${hem + 7}`;
		board.seam(onSide(crease, side), 0.28);
		return;
	}
	const outer = onSide(
		points`80 32, 95 84, 99 150, ${middle + knee + lean * 0.4} 300, ${end + foot - 3} ${hem}`,
		side,
	);
	board.seam(outer, 0.3);
	// These points already carry their sign, so the shift needs the side as well to move the
	// stitches 4 towards the middle on both legs.
	for (const seam of [pocket, outer])
		board.stitch(
			seam.map((point) => ({ ...point, x: point.x - 4 * side })),
			thread,
		);
	board.stitch(bottom, thread);
}

function foldsOf({ name, side, hem, foot, middle, lean }: Leg): string[] {
	const end = middle + lean;
	const fold = foldsOnSide(side);
	// The two side folds are strong only on a wide leg. The slim cut differs in the next line,
	// where its middle fold is less than half as broad at the hem.
	const share = name === "wide" ? 0.8 : 0.35;
	const width = name === "slim" ? 10 : 22;
	return [
		fold([middle - 4, 96, 4], [end, hem + 6, width], 0, 0.75),
		fold(
			[middle + 26, 160, 4],
			[end + foot * 0.62, hem + 4, foot * 0.5],
			0,
			share,
		),
		fold(
			[middle - 30, 190, 4],
			[end - foot * 0.6, hem + 4, foot * 0.5],
			0,
			share,
		),
		fold([6, 146, 10], [60, 112, 2], 6 * side, 0.7),
	];
}

function creasesOf({
	name,
	side,
	hem,
	foot,
	knee,
	middle,
	lean,
}: Leg): string[] {
	const end = middle + lean;
	const fold = foldsOnSide(side);
	// Only these cuts wrinkle at the knee. The wide and flared ones hang past it and keep just the
	// creases at the crotch and the hem.
	const isCloseAtKnee = name === "slim" || name === "straight";
	const creasesAtKnee = [
		fold([middle - knee + 6, 296, 7], [middle + 16, 284, 1], 3, 0.6),
		fold([middle + knee, 310, 7], [middle - 6, 318, 1], 3, 0.6),
		fold([middle - knee + 8, 330, 6], [middle + 10, 340, 1], 3, 0.4),
	];
	return [
		fold([3, 140, 7], [48, 104, 1], 6 * side, 0.8),
		fold([3, 150, 7], [54, 142, 1], 5 * side, 0.7),
		fold([5, 162, 6], [44, 178, 1], -3 * side, 0.5),
		...(isCloseAtKnee ? creasesAtKnee : []),
		fold([end - foot + 6, hem - 44, 6], [end + 8, hem - 34, 1], 3, 0.4),
		fold([end + foot - 4, hem - 30, 6], [end - 6, hem - 22, 1], 3, 0.4),
	];
}

/**
 * Mirrors the ends of a fold but not its bend. Callers whose bend should turn with the leg
 * multiply it by side themselves, as the creases at the crotch do.
 */
function foldsOnSide(side: Side) {
	const place = ([x, y, width]: End): End => [x * side, y, width];
	return (from: End, to: End, bend: number, height: number) =>
		ridge(place(from), place(to), bend, height);
}

/** The light places where denim is worn. */
function wornPlaces(board: Board, { side, middle }: Leg): string {
	return `<g fill="${board.tones.light}" opacity=".34" filter="${board.blur(15)}"><ellipse cx="${middle * side}" cy="170" rx="20" ry="90"/><ellipse cx="${(middle + 4) * side}" cy="330" rx="18" ry="50"/></g>`;
}
