export interface Point {
	x: number;
	y: number;
}

/** A movement of one finger, of two, or of a wheel, in pixels of the element. */
export interface FingerMove {
	by: Point;
	/** The distance between two fingers, divided by their last distance. */
	spread: number;
	/** The middle between them. */
	around: Point;
}

/** How far a wheel must turn to double the scale. */
const WHEEL_PX = 400;
/** A finger that moves further than this doesn't tap. */
const TAP_SLOP_PX = 10;

/** Tells how the fingers on an element drag and stretch it. The end of a drag is no click. */
export function followFingers(
	box: HTMLElement,
	tell: (move: FingerMove) => void,
): void {
	const down = new Map<number, Point>();
	let way = 0;
	const locate = ({ clientX, clientY }: MouseEvent): Point => {
		const { left, top } = box.getBoundingClientRect();
		return { x: clientX - left, y: clientY - top };
	};
	const lift = ({ pointerId }: PointerEvent) => down.delete(pointerId);

	box.addEventListener("pointerdown", (event) => {
		if (down.size === 0) way = 0;
		down.set(event.pointerId, locate(event));
	});
	box.addEventListener("pointermove", (event) => {
		if (!down.has(event.pointerId)) return;
		const before = measure([...down.values()]);
		down.set(event.pointerId, locate(event));
		const { middle, width } = measure([...down.values()]);
		const by = { x: middle.x - before.middle.x, y: middle.y - before.middle.y };
		way += Math.hypot(by.x, by.y);
		tell({ by, spread: width / before.width, around: middle });
	});
	for (const name of ["pointerup", "pointercancel", "pointerleave"] as const)
		box.addEventListener(name, lift);
	box.addEventListener("wheel", (event) => {
		event.preventDefault();
		const spread = 2 ** (-event.deltaY / WHEEL_PX);
		tell({ by: { x: 0, y: 0 }, spread, around: locate(event) });
	});
	const dropDragged = (event: Event) => {
		if (way > TAP_SLOP_PX) event.stopPropagation();
	};
	box.addEventListener("click", dropDragged, { capture: true });
}

/** With one finger the width never changes. */
function measure([first, second]: Point[]): { middle: Point; width: number } {
	const one = first ?? { x: 0, y: 0 };
	if (!second) return { middle: one, width: 1 };
	const width = Math.hypot(one.x - second.x, one.y - second.y) || 1;
	const middle = { x: (one.x + second.x) / 2, y: (one.y + second.y) / 2 };
	return { middle, width };
}
