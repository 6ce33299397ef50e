import type { Board } from "../cloth/Board";
import {
	both,
	mirror,
	onSide,
	type Point,
	points,
	sides,
} from "../cloth/outline";

export type Neck = keyof typeof necks;

/** The right half of each neckline, from the middle to the shoulder. */
const necks = {
	crew: points`0 36, 24 28, 38 0!`,
	boat: points`0 22, 38 17, 62 9!`,
	v: points`0 96!, 38 0!`,
	square: points`0 60, 44 60!, 46 2!`,
	slip: points`0 92, 22 76, 52 46!`,
	/** Open below a shirt collar. */
	collar: points`0 60!, 20 32, 36 2!`,
};

/** The light on a bust. */
export const bust = [
	'<ellipse cx="41" cy="134" rx="30" ry="32"/>',
	'<ellipse cx="-41" cy="134" rx="30" ry="32"/>',
];

/** The whole neckline, from the left shoulder to the right one. */
export function neckline(neck: Neck): Point[] {
	return [...mirror(necks[neck]), ...necks[neck].slice(1)];
}

/** The edge from the shoulder to the armpit. */
export function armhole(neck: Neck): Point[] {
	return neck === "slip"
		? points`66 54!, 77 92, 90 130`
		: points`95 24!, 85 62, 83 100, 90 130!`;
}

/** Draws the part of the back that can be seen through the neckline. */
export function neckInside(board: Board, neck: Neck): void {
	const lay = { rumple: 0, isInside: true, isBare: true };
	if (neck === "slip") {
		const back = both(points`0 58, 40 52, 53 46!, 22 82, 0 98`);
		board.piece(back, { ...lay, dark: 0.55 });
		return;
	}
	const [shoulder, ...rest] = necks[neck].toReversed();
	if (!shoulder) return;
	const below = rest.map((point) => ({ ...point, y: point.y + 4 }));
	const back = [...points`0 -10, 22 -8`, shoulder, ...below];
	board.piece(both(back), { ...lay, dark: 0.5 });
	if (neck !== "boat") board.label(0);
}

/** Draws the straps of a slip dress, or a seam along any other neckline. */
export function neckEdge(board: Board, neck: Neck): void {
	if (neck === "slip") {
		straps(board);
		return;
	}
	const edge = necks[neck].map(({ x, y, isCorner }) => ({
		x: x > 0 ? x + 5 : x,
		y: y + (x ? 5 : 7),
		isCorner,
	}));
	for (const side of sides) board.seam(onSide(edge, side), 0.3);
}

function straps(board: Board): void {
	const { shade } = board.tones;
	const strap = (path: string, color: string, width: number) =>
		board.draw(
			`<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}"/>`,
		);
	for (const side of sides) {
		const x = (value: number) => value * side;
		const front = `M${x(52)} 47C${x(49)} 20 ${x(46)} 0 ${x(39)} -16`;
		const back = `M${x(32)} 56C${x(33)} 20 ${x(35)} 0 ${x(39)} -16`;
		strap(back, shade, 3);
		strap(front, shade, 4.2);
		strap(front, board.color, 3.2);
		board.reach = front;
	}
}
