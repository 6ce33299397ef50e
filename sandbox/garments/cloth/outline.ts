import { clamp, round } from "./numbers";

/** Five units are a centimetre: x from the middle of the body, y down from the base of the neck. */
export interface Point {
	x: number;
	y: number;
	/** Whether the line has a corner at this point. Through all other points it is smooth. */
	isCorner: boolean;
}

/** Reads "0 36, 24 28, 38 0!": x and y of each point, and "!" after a corner. */
export function points(
	texts: TemplateStringsArray,
	...values: number[]
): Point[] {
	return String.raw({ raw: texts }, ...values)
		.split(",")
		.map((text) => {
			const [x = "", y = ""] = text.trim().split(/\s+/);
			return {
				x: Number(x),
				y: Number.parseFloat(y),
				isCorner: y.endsWith("!"),
			};
		});
}

/** The same points on the other side of the body. */
export function flip(outline: Point[]): Point[] {
	return outline.map((point) => ({ ...point, x: -point.x }));
}

/** 1 is the viewer's right, -1 the left. Outlines are given for the right. */
export type Side = 1 | -1;

export const sides: Side[] = [1, -1];

export function onSide(outline: Point[], side: Side): Point[] {
	return side === 1 ? outline : flip(outline);
}

/** The same points on the other side of the body, in the opposite order. */
export function mirror(outline: Point[]): Point[] {
	return flip(outline).reverse();
}

/** Completes an outline whose points are only given for the right side. */
export function both(outline: Point[]): Point[] {
	return [...outline, ...mirror(outline).filter(({ x }) => x !== 0)];
}

/** Draws a smooth path through all points. It is closed unless `isOpen` is true. */
export function pathOf(outline: Point[], isOpen = false): string {
	const count = outline.length;
	const at = (index: number): Point => {
		const place = isOpen ? clamp(index, 0, count - 1) : (index + count) % count;
		return outline[place] as Point;
	};
	const curves = outline
		.slice(0, isOpen ? -1 : undefined)
		.map((from, index) => {
			const [before, to, after] = [at(index - 1), at(index + 1), at(index + 2)];
			const lead = from.isCorner ? third(from, to) : tangent(from, before, to);
			const arrive = to.isCorner ? third(to, from) : tangent(to, after, from);
			return `C${[...lead, ...arrive, to.x, to.y].map((value) => round(value)).join(" ")}`;
		});
	const { x, y } = at(0);
	return `M${round(x)} ${round(y)}${curves.join("")}${isOpen ? "" : "Z"}`;
}

function third(from: Point, to: Point): [number, number] {
	return [from.x + (to.x - from.x) / 3, from.y + (to.y - from.y) / 3];
}

function tangent(at: Point, before: Point, after: Point): [number, number] {
	return [at.x + (after.x - before.x) / 6, at.y + (after.y - before.y) / 6];
}
