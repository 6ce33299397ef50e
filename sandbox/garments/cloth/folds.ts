import { clamp, round } from "./numbers";

/** One end of a fold: where it is, and how wide. */
export type End = [x: number, y: number, width: number];

/** A ridge in the cloth. It bends sideways, and its height goes from 0 to 1. */
export function ridge(from: End, to: End, bend = 0, height = 1): string {
	const [x1, y1, width1] = from;
	const [x2, y2, width2] = to;
	const length = Math.hypot(x2 - x1, y2 - y1) || 1;
	const across = { x: -(y2 - y1) / length, y: (x2 - x1) / length };
	const middle = {
		x: (x1 + x2) / 2 + across.x * bend,
		y: (y1 + y2) / 2 + across.y * bend,
	};
	const beside = (x: number, y: number, distance: number) =>
		`${round(x + across.x * distance)} ${round(y + across.y * distance)}`;
	const [start, turn, end] = [width1 / 2, (width1 + width2) / 4, width2 / 2];
	const path = [
		`M${beside(x1, y1, start)}`,
		`Q${beside(middle.x, middle.y, turn)} ${beside(x2, y2, end)}`,
		`L${beside(x2, y2, -end)}`,
		`Q${beside(middle.x, middle.y, -turn)} ${beside(x1, y1, -start)}Z`,
	];
	return `<path opacity="${round(clamp(height, 0.1, 1))}" d="${path.join("")}"/>`;
}

/** The same fold on both sides of the body. */
export function ridges(
	from: End,
	to: End,
	bend = 0,
	height = 1,
): [string, string] {
	return [
		ridge(from, to, bend, height),
		ridge(flipEnd(from), flipEnd(to), -bend, height),
	];
}

function flipEnd([x, y, width]: End): End {
	return [-x, y, width];
}
