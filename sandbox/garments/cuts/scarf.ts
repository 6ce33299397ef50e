/*
 * Draws a scarf either as a flat square with a printed border or as a long one folded over, with
 * two hanging ends. The square builds its print as SVG text first and hands it to a single piece,
 * while the long one alternates fringes and cloth, back end before front end.
 */
import type { Board } from "../cloth/Board";
import { multiply } from "../cloth/colors";
import { ridge } from "../cloth/folds";
import { round, series } from "../cloth/numbers";
import { points } from "../cloth/outline";
import { rosette } from "../cloth/prints";

export interface Scarf {
	/** A long one has fringes; a square one has borders, and a rosette in each corner. */
	style?: "long" | "square";
	/** Colours of the border and its inner line. */
	border?: [string, string];
}

/**
 * The border counts only for the square; without one, the square takes the shade and light of its
 * cloth.
 */
export function scarf(board: Board, { style = "long", border }: Scarf): void {
	if (style === "square") square(board, border);
	else long(board);
}

/** Half the side of a square scarf. */
const SIDE = 190;

function square(board: Board, border?: [string, string]): void {
	const { color, tones } = board;
	const [ink, eye] = border ?? [tones.shade, tones.light];
	const frame = (distance: number, paint: string, width: number) =>
		`<path d="M${-distance} ${-distance}H${distance}V${distance}H${-distance}z" fill="none" stroke="${paint}" stroke-width="${width}"/>`;
	// One corner is placed at -128, -128 and turned around 0, 0 in quarter turns, which works
	// because the square is centred there.
	const corners = series(
		4,
		(index) =>
			`<g transform="rotate(${index * 90}) translate(${62 - SIDE} ${62 - SIDE})">${rosette(ink, eye, color)}</g>`,
	);
	// Order matters, as the thin lines lie on the broad one. That is centred on 177 and 34 wide,
	// so it covers 160 to 194, and the last line at 187 runs within it.
	const frames = [
		frame(SIDE - 13, ink, 34),
		frame(SIDE - 34, color, 3),
		frame(SIDE - 40, eye, 4),
		frame(SIDE - 3, color, 2),
	];
	board.tilt = -6;
	board.piece(
		points`-190 -190!, -60 -187, 70 -193, 190 -190!, 193 -50, 187 80, 190 190!, 60 193, -70 187,
			-190 190!, -193 40, -187 -70`,
		{
			rim: 8,
			under: [...frames, ...corners].join(""),
			folds: [
				ridge([-190, 4, 4], [190, -2, 4], 4, 0.8),
				ridge([3, -190, 4], [-2, 190, 4], 4, 0.8),
				ridge([-150, -190, 26], [60, 60, 8], 30, 0.35),
				ridge([190, 40, 30], [40, 150, 8], -20, 0.3),
			],
		},
	);
}

function long(board: Board): void {
	// Fringes go before their end of the scarf, so that its hem hides where the threads begin.
	fringes(board, 8, 318, 118, 6);
	board.piece(
		points`-10 -250!, 60 -262, 96 -220, 112 0, 132 320!, 70 326, 4 320!, -4 40`,
		{
			across: [0, 0, 126, 10],
			turn: -4,
			folds: [
				ridge([30, -240, 8], [40, 330, 26], 4, 0.8),
				ridge([70, -240, 8], [96, 330, 22], 0, 0.7),
			],
			creases: [ridge([50, -230, 4], [70, 200, 2], 6, 0.5)],
		},
	);
	fringes(board, -112, 250, 120, -8);
	board.piece(
		points`-70 -232!, -30 -268, 40 -268, 76 -236!, 50 -150, 22 0, 8 252!, -52 260, -116 252!,
			-104 20, -90 -140`,
		{
			across: [-110, 0, 30, 10],
			turn: 4,
			cast: 6,
			folds: [
				ridge([-40, -240, 8], [-84, 262, 24], -4, 0.8),
				ridge([10, -244, 8], [-34, 262, 26], 4, 0.8),
				ridge([50, -240, 6], [-4, 120, 10], 6, 0.6),
			],
			creases: [
				ridge([-10, -236, 5], [-50, 120, 2], -6, 0.5),
				ridge([30, -240, 5], [0, 0, 2], 6, 0.5),
			],
		},
	);
	// The longest thread of the back end reaches 318 + 42 = 360.
	board.reach = "M0 360";
}

function fringes(
	board: Board,
	left: number,
	top: number,
	width: number,
	lean: number,
): void {
	const { random, color } = board;
	// A width of 118 gives 20 threads, 6 apart. Both strokes of a thread take their own random
	// numbers, so the dark one strays from the light one and shows as shadow.
	for (let x = left; x < left + width; x += 6) {
		const thread = (shift: number, paint: string, weight: number) =>
			board.draw(
				`<path d="M${x + shift} ${top}q${round(random(-4, 4))} 18 ${round(random(-3, 3) + lean)} ${round(random(33, 42))}" stroke="${paint}" stroke-width="${weight}" fill="none"/>`,
			);
		thread(0, multiply(color, "#5a4746"), 3.6);
		thread(-0.6, color, 2.6);
	}
}
