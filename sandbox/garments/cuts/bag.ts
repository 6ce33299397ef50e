/*
 * Draws a bag in one of four styles, picked by name from a table of functions that each take only
 * the board. Coordinates are those of SVG, with x = 0 in the middle and y growing downwards, so
 * the top edge has negative y and the floor is at 200. Each function works from the back of the
 * bag to the front, and the order of its calls decides what overlaps what. Straps, rings and locks
 * are raw SVG on top of the board's cloth pieces, and the last strap leaves its path in the
 * board's reach.
 */
import type { Board } from "../cloth/Board";
import { mix } from "../cloth/colors";
import { ridge, ridges } from "../cloth/folds";
import { round, series } from "../cloth/numbers";
import { points } from "../cloth/outline";
import { wordmark } from "../cloth/wordmark";

export interface Bag {
	style?: keyof typeof styles;
}

const FLOOR = 200;
const BRASS = "#c9a765";

const styles = { tote, flap, bucket, clutch };

export function bag(board: Board, { style = "tote" }: Bag): void {
	styles[style](board);
}

function tote(board: Board): void {
	// The far handle comes first, so that the bag covers its ends. Its top at -262 rises above the
	// near handle's at -244, which keeps both in sight.
	strap(board, "M-74 -92C-74 -232 -46 -262 0 -262S74 -232 74 -92", 12, true);
	board.piece(points`-140 -104!, 0 -112, 140 -104!, 134 -84, 0 -88, -134 -84`, {
		dark: 0.6,
		rumple: 0,
		isInside: true,
	});
	// The top edge dips to -92 in the middle while the inside behind it rises to -112, so 20 units
	// of the opening show. The inside goes down to -88 and is tucked under by 4.
	board.piece(
		points`-142 -102!, 0 -92, 142 -102!, 156 20, 164 ${FLOOR - 14}, 152 ${FLOOR}!,
			0 ${FLOOR + 4}, -152 ${FLOOR}!, -164 ${FLOOR - 14}, -156 20`,
		{
			across: [-160, 0, 160, 40],
			rim: 16,
			folds: [
				...ridges([120, -70, 10], [136, 180, 22], 0, 0.6),
				ridge([-70, 130, 10], [80, 140, 10], 10, 0.35),
			],
			creases: [ridge([-60, -80, 6], [-30, 0, 1], 4, 0.3)],
		},
	);
	board.stitch(points`-134 -92, 0 -82, 134 -92`);
	board.stitch(points`-146 ${FLOOR - 8}, 0 ${FLOOR - 4}, 146 ${FLOOR - 8}`);
	for (const x of [-74, 74])
		board.piece(
			points`${x - 12} -104!, ${x + 12} -104!, ${x + 13} -46!, ${x} -36, ${x - 13} -46!`,
			{ rim: 3, cast: 2, rumple: 0.2 },
		);
	strap(board, "M-74 -98C-76 -216 -48 -244 0 -244S76 -216 74 -98", 12);
	for (const x of [-74, 74]) {
		ring(board, x, -56, 4);
		board.stitch(
			points`${x - 9} -98, ${x - 9} -48, ${x} -41, ${x + 9} -48, ${x + 9} -98`,
		);
	}
	board.draw(`<g transform="translate(0 54)">${wordmark(92, BRASS, 6)}</g>`);
	board.ground = { width: 156, y: FLOOR - 2 };
}

function flap(board: Board): void {
	strap(board, "M-132 -40C-150 -210 -60 -300 0 -300S150 -210 132 -40", 9, true);
	board.piece(
		points`-136 -62!, 136 -62!, 152 ${FLOOR - 50}, 144 ${FLOOR - 22}, 120 ${FLOOR - 14}!,
			-120 ${FLOOR - 14}!, -144 ${FLOOR - 22}, -152 ${FLOOR - 50}`,
		{
			across: [-150, 0, 150, 40],
			rim: 16,
			folds: [ridge([-110, 130, 14], [110, 130, 14], 14, 0.4)],
		},
	);
	// The flap starts 2 units higher than the body and is 2 wider on each side there, so the
	// body's top edge stays hidden.
	board.piece(
		points`-138 -64!, 0 -74, 138 -64!, 146 30, 136 64, 84 84, 0 94, -84 84, -136 64, -146 30`,
		{
			across: [-148, 0, 148, 40],
			rim: 12,
			cast: 5,
			folds: [ridge([-130, -52, 14], [130, -52, 14], 6, 0.7)],
		},
	);
	board.stitch(
		points`-134 -50, -138 30, -129 58, -82 76, 0 86, 82 76, 129 58, 138 30, 134 -50`,
	);
	lock(board, 80);
	// Short strap ends in front of the flap, over the foot of the long strap. The sign in x
	// mirrors them: 136 becomes -136 on the left.
	for (const side of [-1, 1]) {
		const x = (value: number) => value * side;
		strap(
			board,
			`M${x(136)} -46C${x(136)} -120 ${x(120)} -180 ${x(96)} -214`,
			9,
		);
		ring(board, x(137), -44);
	}
	// Every strap call overwrites the reach, so by now it holds only the short right end, which
	// gets no higher than -214. This puts back the top of the long strap, at about -300.
	board.reach = "M0 -302";
	board.ground = { width: 128, y: FLOOR - 14 };
}

function bucket(board: Board): void {
	strap(board, "M-96 -60C-96 -210 -50 -250 0 -250S96 -210 96 -60", 16);
	board.piece(points`-96 -66!, 0 -78, 96 -66!, 90 -50, 0 -46, -90 -50`, {
		dark: 0.6,
		rumple: 0,
		isInside: true,
	});
	// The creases fan out from the mouth: the first runs from x = -84 to -100, the last, at index
	// 8, from 84 to 100.
	board.piece(
		points`-98 -64!, 0 -48, 98 -64!, 128 30, 142 120, 128 ${FLOOR - 22}, 90 ${FLOOR - 4},
			0 ${FLOOR}, -90 ${FLOOR - 4}, -128 ${FLOOR - 22}, -142 120, -128 30`,
		{
			across: [-140, 0, 140, 40],
			rim: 18,
			folds: [
				ridge([-60, -50, 4], [-104, 230, 34], 6, 0.8),
				ridge([-14, -44, 4], [-30, 230, 30], 0, 0.6),
				ridge([30, -46, 4], [50, 230, 32], 0, 0.7),
				ridge([74, -54, 4], [118, 230, 30], -6, 0.8),
			],
			creases: series(9, (index) =>
				ridge([-84 + index * 21, -54, 3], [-100 + index * 25, 30, 1], 0, 0.6),
			),
		},
	);
	ring(board, -94, -54);
	ring(board, 94, -54);
	board.ground = { width: 100, y: FLOOR - 2 };
}

function clutch(board: Board): void {
	board.piece(
		points`-160 30!, 160 30!, 164 ${FLOOR - 6}!, -164 ${FLOOR - 6}!`,
		{
			across: [-164, 0, 164, 40],
			rim: 14,
			folds: [ridge([-130, 170, 10], [130, 176, 10], 8, 0.4)],
		},
	);
	board.piece(
		points`-162 28!, 0 22, 162 28!, 158 52, 20 138, 0 146, -20 138, -158 52`,
		{
			across: [-162, 0, 162, 30],
			rim: 10,
			cast: 5,
			folds: [ridge([-150, 36, 12], [150, 36, 12], 4, 0.7)],
		},
	);
	board.stitch(
		points`-152 36, -148 50, -18 130, 0 137, 18 130, 148 50, 152 36`,
	);
	// The plate spans from y - 13 to y + 11, here 105 to 129, which keeps it above the flap's tip
	// at 146. Move both together.
	lock(board, 118);
	board.ground = { width: 160, y: FLOOR - 6 };
}

/**
 * Strokes one path four times: a blurred shadow moved to the lower right, the shade at full width,
 * the colour 1.6 narrower, and a thin highlight. A width of 12 gives 12, 10.4 and 2.88, so 0.8 of
 * shade shows as an edge on either side. A strap behind the bag is mixed halfway to the shade and
 * has a fainter highlight.
 */
function strap(
	board: Board,
	path: string,
	width: number,
	isBehind = false,
): void {
	const { color, tones } = board;
	const draw = (paint: string, weight: number, more = "") =>
		board.draw(
			`<path d="${path}" fill="none" stroke="${paint}" stroke-width="${round(weight)}" stroke-linecap="round" ${more}/>`,
		);
	draw(
		"#3a2c22",
		width,
		`transform="translate(5 7)" opacity=".22" filter="${board.blur(6)}"`,
	);
	draw(tones.shade, width);
	draw(isBehind ? mix(color, tones.shade, 0.5) : color, width - 1.6);
	draw(
		tones.light,
		width * 0.24,
		`transform="translate(-1.6 -1.6)" opacity="${isBehind ? 0.2 : 0.65}"`,
	);
	board.reach = path;
}

function ring(board: Board, x: number, y: number, radius = 7): void {
	board.draw(
		`<g fill="none"><circle cx="${x}" cy="${y}" r="${radius}" stroke="#6e5527" stroke-width="4.4"/><circle cx="${x}" cy="${y}" r="${radius}" stroke="${BRASS}" stroke-width="3"/><path d="M${x - radius} ${y - 1}A${radius} ${radius} 0 0 1 ${x} ${y - radius}" stroke="#fff3cf" stroke-width="1.2"/></g>`,
	);
}

function lock(board: Board, y: number): void {
	board.draw(
		`<g transform="translate(0 ${y})"><path d="M-15 -9h34v24h-34z" fill="#3a2c22" opacity=".4" filter="${board.blur(3)}"/><rect x="-17" y="-13" width="34" height="24" rx="4" fill="${BRASS}" stroke="#7d622e" stroke-width=".8"/><path d="M-14 -10h28" stroke="#fff3cf" stroke-width="1.6"/><circle cy="-1" r="4.6" fill="none" stroke="#7d622e" stroke-width="1.4"/></g>`,
	);
}
