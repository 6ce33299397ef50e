/*
 * Draws what lies around the neck of a tailored garment: the lining with the back of the collar,
 * and the lapel of one side. Both take their measures from the same shape, so that the lining ends
 * near the point where the fronts close.
 */
import type { Board } from "../cloth/Board";
import { mix } from "../cloth/colors";
import type { Lay } from "../cloth/lay";
import { both, onSide, points, type Side } from "../cloth/outline";
import type { Shape } from "./tailoring";

/** The lining, the label and the back of the collar. */
export function collarInside(board: Board, shape: Shape): void {
	const { collar, closing, overlap, lining } = shape;
	const isPale = board.tones.lightness > 0.5;
	const back =
		collar === "none"
			? points`0 -9, 24 -7, 42 2!, 26 40, 0 60`
			: points`0 -24, 30 -20, 46 2, ${overlap + 10} ${closing - 4}, 0 ${closing + 8}`;
	board.piece(both(back), {
		color: lining ?? mix(board.color, isPale ? "#b9a68d" : "#8a7a70", 0.45),
		dark: 0.3,
		rumple: 0.8,
		isInside: true,
		isBare: true,
	});
	if (collar !== "none") board.seam(points`-36 14, 0 27, 36 14`, 0.4);
	board.label(3);
	if (collar === "none") return;
	board.piece(
		points`-46 -12!, -40 -22, -20 -31, 20 -31, 40 -22, 46 -12!, 34 -6!, 24 -19, 0 -23, -24 -19, -34 -6!`,
		{ rim: 4, rumple: 0.3 },
	);
}

/**
 * Points are given for one side and placed by onSide, while cast and turn change sign with the
 * side to mirror light and weave too. The lower tip lies at -overlap, beyond the middle, so the
 * two fronts cross. Collars other than shawl and notch add nothing here.
 */
export function lapel(board: Board, shape: Shape, side: Side): void {
	const { collar, closing, isDoubleBreasted, overlap } = shape;
	const lay: Lay = {
		rim: 5,
		cast: -3 * side,
		rumple: 0.5,
		turn: -16 * side,
		across: [side === 1 ? 0 : -84, 0, side === 1 ? 84 : 0, 20],
	};
	if (collar === "shawl")
		board.piece(
			onSide(
				points`33 -6!, 50 -16, 62 8, 70 58, 52 128, ${-overlap} ${closing + 2}!`,
				side,
			),
			lay,
		);
	if (collar !== "notch") return;
	// A double-breasted front gets a peak that points up, at y = 30 and not 55.
	const peak = isDoubleBreasted ? points`86 30!` : points`76 55!`;
	const tip = isDoubleBreasted ? points`72 28!` : points`68 33!`;
	board.piece(
		onSide(
			[
				...points`32 14!, 56 40!`,
				...peak,
				...points`54 122, ${-overlap} ${closing + 2}!`,
			],
			side,
		),
		lay,
	);
	board.piece(
		onSide(
			[
				...points`28 -22!, 42 -20, 54 -2`,
				...tip,
				...points`56 41!, 32 16!, 35 -2`,
			],
			side,
		),
		{ rim: 4, cast: -2 * side, rumple: 0.4, turn: 20 * side },
	);
}
