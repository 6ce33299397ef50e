/*
 * Draws a shirt from back to front: the dark inside of the neck with its label, then the body, the
 * shoulder seams, the front band, the sleeves and last the collar. Later pieces are painted over
 * earlier ones, so the order of the calls is what lays the band on the body and the collar on the
 * band. The body and the band both measure from HEM, so a new length moves them together.
 */
import type { Board } from "../cloth/Board";
import { ridge, ridges } from "../cloth/folds";
import { both, onSide, points, sides } from "../cloth/outline";
import { bandCollar, frontBand, shirtCollar } from "../parts/closures";
import { bust } from "../parts/neckline";
import { cuff, sleeve } from "../parts/sleeve";

export interface Shirt {
	collar?: "turned" | "band";
	sleeve?: "short" | "long";
	/** Extra width on each side. */
	loose?: number;
}

const HEM = 318;

export function shirt(board: Board, options: Shirt): void {
	const { collar = "turned", sleeve = "long", loose = 6 } = options;
	board.piece(both(points`0 -18, 28 -12, 38 4, 24 40, 0 60`), {
		dark: 0.45,
		rumple: 0,
		isInside: true,
		isBare: true,
	});
	board.label(-6);
	body(board, loose);
	for (const side of sides)
		board.seam(onSide(points`96 40, 60 34, 34 22`, side), 0.4);
	// The hem reaches HEM + 30 in the middle, so a band that ends at HEM + 29 stops just inside
	// the cloth.
	frontBand(board, 60, HEM + 29);
	if (sleeve === "long") longSleeves(board);
	else shortSleeves(board);
	if (collar === "turned") shirtCollar(board);
	else bandCollar(board);
}

function body(board: Board, loose: number): void {
	// Extra width starts only at y 200. The points above it stay fixed because longSleeves and
	// shortSleeves attach at a fixed tip and pit.
	const side = points`99 25!, 89 62, 87 100, 93 132!, ${88 + loose} 200,
		${92 + loose} 262, ${96 + loose} ${HEM - 22}!`;
	const hem = points`72 ${HEM - 8}, 44 ${HEM + 22}, 0 ${HEM + 30}`;
	board.piece(both([...points`0 58!, 20 30, 37 2!`, ...side, ...hem]), {
		across: [-102, 0, 102, 14],
		form: bust,
		folds: [
			...ridges([90, 134, 14], [40, 196, 3], 8, 0.6),
			ridge([-52, 170, 5], [-64, HEM, 18], 5, 0.7),
			ridge([34, 176, 4], [40, HEM + 10, 16], -4, 0.6),
			ridge([76, 200, 4], [82, HEM, 14], 0, 0.5),
			ridge([-28, 210, 4], [-30, HEM + 16, 12], 0, 0.45),
		],
		creases: [
			...ridges([88, 128, 6], [56, 152, 1], 4, 0.7),
			ridge([-80, 240, 5], [-40, 256, 1], 4, 0.4),
			ridge([70, 270, 5], [30, 262, 1], 3, 0.4),
		],
	});
}

function longSleeves(board: Board): void {
	for (const side of sides) {
		const wrist = sleeve(board, side, {
			tip: [99, 25],
			pit: [90, 132],
			length: 268,
			wide: 56,
			end: 36,
			puff: 5,
			out: 48,
		});
		cuff(board, wrist, { height: 30 });
		// The wrist is measured outwards without a sign, so the 8 comes off before the side is
		// applied and moves the button inwards on both arms.
		board.button((wrist.x - 8) * side, wrist.y + 14, 3.4);
	}
}

function shortSleeves(board: Board): void {
	for (const side of sides)
		sleeve(board, side, {
			tip: [99, 25],
			pit: [90, 132],
			length: 116,
			out: 42,
			end: 58,
		});
}
