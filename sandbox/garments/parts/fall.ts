import type { Board } from "../cloth/Board";
import { ridge } from "../cloth/folds";
import type { Lay } from "../cloth/lay";
import { clamp, round, series } from "../cloth/numbers";
import { mirror, type Point, points } from "../cloth/outline";

type Curve = [down: number, out: number][];

interface Fall extends Lay {
	/** `top` and `hem` are half the widths of the upper line and of the hem, `from` and `to` their heights. */
	top: number;
	hem: number;
	from: number;
	to: number;

	/** The upper edge, from left to right, if the piece goes above the line. */
	above?: Point[];
	/** The right edge, from the line down. */
	edge?: Point[];
	/**
	 * Without `edge`, the right edge passes through these points, given in shares of the way down and
	 * of the way out.
	 */
	curve?: Curve;
	isGathered?: boolean;
	/** The depth of the waves in the hem. 1 is the usual depth for its width. */
	wave?: number;
}

/** Draws cloth that hangs from a line down to a hem. The wider it is, the more folds it has. */
export function fall(board: Board, options: Fall): void {
	const { top, hem, from, to, above, isGathered, wave, ...lay } = options;
	const { random } = board;
	const count = Math.max(2, Math.round(hem / 34));
	const depth = clamp((hem - top) / 70, 0.15, 1.1) * (wave ?? 1);

	const bottom: Point[] = [];
	const folds: string[] = [];
	const creases: string[] = [];
	for (let index = 0; index <= count * 2; index++) {
		const at = 1 - index / count;
		const isEnd = index === 0 || index === count * 2;
		const shift = isEnd ? 0 : (random(-0.22, 0.22) * hem) / count;
		const x = at * hem + shift;
		const isFold = index % 2 === 1;
		const y = hemAt(at, to) + (isFold ? 8 : -6) * depth;
		bottom.push(
			...(isEnd ? points`${at * hem} ${to - 2}!` : points`${x} ${y}`),
		);
		if (!isFold) continue;
		folds.push(
			ridge(
				[at * top * 0.86, from + random(10, (to - from) * 0.3), 2],
				[x, to + 30, (hem / count) * random(0.85, 1.25)],
				-10 * at,
				random(0.6, 1) * clamp(depth + 0.25, 0.4, 1),
			),
		);
		if (random() <= 0.3) continue;
		creases.push(
			ridge(
				[x * 0.75 + random(-8, 8), from + (to - from) * random(0.35, 0.6), 2],
				[x + (hem / count) * random(0.4, 0.7), to + 24, 11],
				-8 * at,
				random(0.25, 0.55) * depth,
			),
		);
	}

	if (depth > 0.3) showInside(board, hem, to);
	const gathers = isGathered ? gathersOf(board, top, from) : [];
	const edge = options.edge ?? curvedEdge(options);
	board.piece(
		[...(above ?? points`0 ${from + 5}`), ...edge, ...bottom, ...mirror(edge)],
		{
			across: [round(-hem * 0.92), 0, round(hem * 0.92), 30],
			folds,
			...lay,
			creases: [...creases, ...gathers, ...(lay.creases ?? [])],
		},
	);
}

/** The height of the hem at a place between the sides. It is lowest in the middle, as on a body. */
export function hemAt(at: number, to: number): number {
	return to + Math.sqrt(Math.max(0, 1 - at * at * 0.97)) * 15;
}

/** The back of the cloth, seen below a waving hem. */
function showInside(board: Board, hem: number, to: number): void {
	board.piece(
		points`${4 - hem} ${to - 10}!, 0 ${to - 20}, ${hem - 4} ${to - 10}!,
			${hem * 0.75} ${to + 5}, 0 ${to + 11}, ${-hem * 0.75} ${to + 5}`,
		{ dark: 0.62, rumple: 0, isInside: true },
	);
}

function gathersOf({ random }: Board, top: number, from: number): string[] {
	return series(13, (index) =>
		ridge(
			[top * (index * 0.147 - 0.88) + random(-4, 4), from, 3],
			[top * (index * 0.158 - 0.95) + random(-6, 6), from + random(18, 70), 1],
			0,
			random(0.2, 0.85),
		),
	);
}

const GENTLE: Curve = [
	[0.14, 0.34],
	[0.42, 0.6],
];

function curvedEdge({ top, hem, from, to, curve = GENTLE }: Fall): Point[] {
	const passed = curve.flatMap(
		([down, out]) =>
			points`${top + (hem - top) * out} ${from + (to - from) * down}`,
	);
	return [...points`${top} ${from}!`, ...passed];
}
