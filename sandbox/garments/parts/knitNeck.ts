/*
 * Draws the neck of a knitted garment in two parts, which are meant to go before and after its
 * body: the dark inside with the back edge, and the front edge or roll. Both choose their shape by
 * the same neck name. Their outlines repeat the measures in openings with small offsets, so a
 * change to one must be carried to the others by hand.
 */
import type { Board } from "../cloth/Board";
import { ridge } from "../cloth/folds";
import type { Lay } from "../cloth/lay";
import { both, points } from "../cloth/outline";

/**
 * Shared by all ribbed pieces. Each spreads it first and then sets its own values, so the order of
 * the keys matters.
 */
export const rib: Lay = { weave: "rib", rim: 6, rumple: 0.5, isPlain: true };

export type KnitNeck = keyof typeof openings;

/** The edge of the neck opening: in the middle, and on the way to the shoulder. */
export const openings = {
	crew: points`0 44, 30 32`,
	roll: points`0 44, 30 32`,
	v: points`0 112!, 25 52`,
};

/** The inside of the back, and the back of the ribbed edge. */
export function knitNeckInside(board: Board, neck: KnitNeck): void {
	// Reaches a little below the opening, 46 against 44 for a crew neck, so no gap shows at the
	// front edge.
	const opening = neck === "v" ? points`30 50, 0 116` : points`30 36, 0 46`;
	board.piece(both([...points`0 -8, 30 -4, 43 4!`, ...opening]), {
		dark: 0.5,
		rumple: 0,
		isInside: true,
		isPlain: true,
	});
	// A roll neck covers this area, so it gets neither a back edge nor a label.
	if (neck === "roll") return;
	board.piece(
		points`-46 4!, -28 -12, 0 -17, 28 -12, 46 4!, 39 5, 24 -2, 0 -6, -24 -2, -39 5`,
		{ ...rib, rim: 3, dark: 0.15 },
	);
	board.label(1);
}

export function knitNeckEdge(board: Board, neck: KnitNeck): void {
	if (neck === "roll") rollNeck(board);
	else
		board.piece(
			neck === "v"
				? points`-46 3!, -27 56, 0 118!, 27 56, 46 3!, 38 4!, 20 50, 0 98!, -20 50, -38 4!`
				: points`-46 3!, -31 34, 0 47, 31 34, 46 3!, 38 4!, 24 24, 0 33, -24 24, -38 4!`,
			{ ...rib, rim: 4, cast: 1 },
		);
}

function rollNeck(board: Board): void {
	board.piece(
		points`-39 -40!, 0 -48, 39 -40!, 45 6!, 26 30, 0 37, -26 30, -45 6!`,
		{
			...rib,
			across: [-42, 0, 42, 0],
			cast: 3,
			folds: [ridge([-44, -8, 14], [44, -8, 14], -10, 0.8)],
		},
	);
	// The dark opening shares its corners at 39 -40 with the tube and lies on its top end, so it
	// must be drawn second.
	board.piece(points`-39 -40!, 0 -49, 39 -40!, 0 -32`, {
		dark: 0.55,
		rumple: 0,
		isPlain: true,
	});
}
