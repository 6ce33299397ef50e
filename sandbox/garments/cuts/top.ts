/*
 * Draws tops without a collar: first the inside of the neck, then the body, the hem seam and the
 * edge of the neck, and last any sleeves. The neck option goes to the armhole, the neckline and
 * the edge alike, so these always fit the same opening. Body and seam both follow HEM and loose.
 */
import type { Board } from "../cloth/Board";
import { ridge, ridges } from "../cloth/folds";
import { mirror, points, sides } from "../cloth/outline";
import {
	armhole,
	bust,
	type Neck,
	neckEdge,
	neckInside,
	neckline,
} from "../parts/neckline";
import { cuff, sleeve } from "../parts/sleeve";

/** T-shirts, blouses without a collar, and camisoles. */
export interface Top {
	neck?: Exclude<Neck, "collar">;
	sleeve?: "short" | "long" | "puff";
	/** Extra width on each side. */
	loose?: number;
}

const HEM = 322;

export function top(board: Board, options: Top): void {
	const { neck = "crew", loose = 4 } = options;
	neckInside(board, neck);
	// The right side from top to bottom. The outline goes down it, along the hem and back up its
	// mirror image, so a change here alters both sides.
	const edge = [
		...armhole(neck),
		...points`90 152, ${84 + loose} 214, ${92 + loose} 270, ${96 + loose} ${HEM}!`,
	];
	const hem = points`50 ${HEM + 12}, 0 ${HEM + 15}, -50 ${HEM + 12}`;
	board.piece([...neckline(neck), ...edge, ...hem, ...mirror(edge)], {
		across: [-98, 0, 98, 14],
		form: bust,
		folds: [
			...ridges([90, 134, 12], [40, 186, 3], 8, 0.5),
			ridge([-46, 176, 5], [-58, HEM, 18], 5, 0.6),
			ridge([30, 186, 4], [38, HEM + 10, 16], -4, 0.5),
			ridge([74, 196, 4], [80, HEM, 14], 0, 0.5),
		],
		creases: [
			...ridges([88, 128, 6], [54, 150, 1], 4, 0.6),
			ridge([-82, 226, 5], [-42, 240, 1], 4, 0.4),
			ridge([74, 260, 5], [32, 250, 1], 3, 0.4),
		],
	});
	// The ends stay 2 inside the cloth: with loose at 4 the seam reaches 98 and the body 100.
	board.seam(
		points`${-94 - loose} ${HEM - 10}, -50 ${HEM + 2}, 0 ${HEM + 5}, 50 ${HEM + 2}, ${94 + loose} ${HEM - 10}`,
		0.35,
	);
	neckEdge(board, neck);
	// No sleeve option means no sleeves at all, unlike a shirt, which falls back to long ones.
	if (options.sleeve) sleeves(board, options.sleeve);
}

function sleeves(board: Board, kind: NonNullable<Top["sleeve"]>): void {
	// Measures left out of a row, such as wide for short sleeves, are left to sleeve itself.
	const cut = {
		short: { length: 104, out: 36, end: 54 },
		long: { length: 290, out: 42, wide: 46, end: 32 },
		puff: { length: 262, out: 48, wide: 60, puff: 16 },
	}[kind];
	for (const side of sides) {
		const wrist = sleeve(board, side, {
			tip: [95, 24],
			pit: [87, 132],
			...cut,
		});
		if (kind === "puff") cuff(board, wrist);
	}
}
