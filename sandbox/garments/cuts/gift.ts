/*
 * Draws a gift as a knotted bundle, a box with a ribbon or a card in an envelope, picked by name
 * from a table of functions that share one signature. Each builds its picture from back to front,
 * with the ribbon's colour passed in. Bundle and box finish with the same bow and set the ground
 * they stand on, while the card is tilted instead.
 */
import type { Board } from "../cloth/Board";
import { ridge, ridges } from "../cloth/folds";
import { series } from "../cloth/numbers";
import { points } from "../cloth/outline";
import { wordmark } from "../cloth/wordmark";

export interface Gift {
	/** A gift wrapped in cloth, a box with a ribbon, or a card in an envelope. */
	style?: keyof typeof styles;
	ribbon?: string;
}

const FLOOR = 200;
const GOLD = "#b8964f";

const styles = { bundle, box, card };

export function gift(board: Board, options: Gift): void {
	const { style = "bundle", ribbon = "#8a2f35" } = options;
	styles[style](board, ribbon);
}

function bundle(board: Board, ribbon: string): void {
	// The loose ends of the cloth come first. Their narrow foot at y = -66 disappears under the
	// body and the ribbon around the neck.
	board.piece(
		points`-16 -66!, -58 -150, -92 -196!, -50 -190, -18 -222!, 12 -190, 54 -214!, 66 -176, 104 -180!, 60 -130, 16 -66!`,
		{
			rim: 10,
			folds: series(5, (index) =>
				ridge([-12 + index * 6, -70, 4], [-80 + index * 40, -196, 24], 0, 0.8),
			),
			creases: series(6, (index) =>
				ridge([-12 + index * 5, -70, 3], [-70 + index * 28, -150, 2], 0, 0.6),
			),
		},
	);
	// The creases spread from the knot like a fan, and the outer ones end lower: index 0 and 8 end
	// at y = 26, index 4 in the middle at 10.
	board.piece(
		points`-20 -62!, 0 -58, 20 -62!, 92 -20, 140 56, 142 140, 118 ${FLOOR - 6}, 60 ${FLOOR}, -60 ${FLOOR},
			-118 ${FLOOR - 6}, -142 140, -140 56, -92 -20`,
		{
			across: [-142, 0, 142, 40],
			rim: 20,
			folds: [
				...ridges([10, -56, 4], [96, 60, 30], -16, 0.8),
				...ridges([6, -56, 4], [50, 120, 34], -8, 0.7),
				ridge([0, -54, 4], [-4, 130, 30], 0, 0.6),
			],
			creases: series(9, (index) =>
				ridge(
					[-16 + index * 4, -56, 3],
					[-96 + index * 24, 10 + Math.abs(index - 4) * 4, 1],
					0,
					0.7,
				),
			),
		},
	);
	board.piece(points`-22 -78!, 0 -72, 22 -78!, 24 -56!, 0 -50, -24 -56!`, {
		color: ribbon,
		rim: 4,
		cast: 3,
		rumple: 0.4,
	});
	bow(board, -64, ribbon);
	board.ground = { width: 112, y: FLOOR - 2 };
}

function box(board: Board, ribbon: string): void {
	const smooth = { rumple: 0, rim: 8 };
	board.piece(points`-140 -10!, 140 -10!, 136 ${FLOOR}!, -136 ${FLOOR}!`, {
		...smooth,
		across: [-140, 0, 140, 30],
	});
	board.piece(points`-14 -10!, 14 -10!, 14 ${FLOOR}!, -14 ${FLOOR}!`, {
		...smooth,
		color: ribbon,
		cast: 2,
		rim: 4,
	});
	// The lid covers the top 14 units of the box and of its ribbon, and is 10 wider on each side.
	// Its own strip of ribbon therefore has to follow.
	board.piece(points`-150 -62!, 150 -62!, 148 4!, -148 4!`, {
		...smooth,
		across: [-150, 0, 150, 20],
		cast: 6,
	});
	board.piece(points`-14 -62!, 14 -62!, 14 4!, -14 4!`, {
		...smooth,
		color: ribbon,
		rim: 4,
	});
	bow(board, -70, ribbon);
	board.draw(`<g transform="translate(78 128)">${wordmark(84, GOLD, 7)}</g>`);
	board.ground = { width: 138, y: FLOOR - 2 };
}

/**
 * Envelope first, with its flap hinted at by a seam, then the card over it. Here the ribbon is
 * only an upright band near the right edge.
 */
function card(board: Board, ribbon: string): void {
	const paper = { isBare: true, rumple: 0.15, rim: 6 };
	board.piece(points`-170 -70!, 150 -96!, 168 110!, -152 136!`, {
		...paper,
		color: "#f1ebe0",
	});
	board.seam(points`-170 -70!, 0 40, 150 -96!`, 0.4);
	board.piece(points`-146 -20!, 150 -20!, 150 158!, -146 158!`, {
		...paper,
		cast: 8,
	});
	board.piece(points`92 -20!, 108 -20!, 108 158!, 92 158!`, {
		...paper,
		color: ribbon,
		rim: 3,
	});
	board.draw(
		`<g transform="translate(-28 70)">${wordmark(180, "#f0dcae", 6)}</g>`,
	);
	board.tilt = -4;
}

/**
 * The y is the height of the knot. On each side the tail goes under the loop, and the knot comes
 * last to hide where all four meet. The tails hang down to y + 84, so leave room below.
 */
function bow(board: Board, y: number, color: string): void {
	const silk = { color, rim: 6, cast: 4, rumple: 0.5 };
	for (const side of [-1, 1]) {
		const x = (value: number) => value * side;
		board.piece(
			points`${x(4)} ${y}!, ${x(20)} ${y + 50}, ${x(34)} ${y + 84}!, ${x(52)} ${y + 74}!, ${x(34)} ${y + 36}, ${x(10)} ${y - 4}!`,
			silk,
		);
		board.piece(
			points`${x(4)} ${y}!, ${x(38)} ${y - 34}, ${x(74)} ${y - 26}, ${x(76)} ${y + 6}, ${x(40)} ${y + 14}`,
			{
				...silk,
				folds: [ridge([x(6), y, 6], [x(66), y - 10, 14], 4, 0.7)],
			},
		);
	}
	board.piece(
		points`-11 ${y - 10}!, 11 ${y - 10}!, 12 ${y + 11}!, -12 ${y + 11}!`,
		silk,
	);
}
