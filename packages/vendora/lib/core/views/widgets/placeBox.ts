/** In pixels from the edges of the screen. */
export interface BoxPlace {
	positionTop?: number | null;
	positionLeft?: number | null;
	positionBottom?: number | null;
}

/** Places a box on the screen, and moves it inside when it would cross an edge. */
export function placeBox(
	box: HTMLElement,
	arrowPx: number,
	{ positionTop, positionLeft, positionBottom }: BoxPlace,
): void {
	const { innerWidth: width, innerHeight: height } = window;
	const { offsetWidth, offsetHeight, style } = box;
	const within = (wanted: number, room: number) =>
		`${Math.max(0, Math.min(wanted, room))}px`;
	const lowest = height - offsetHeight;
	if (typeof positionLeft === "number") {
		style.left = within(positionLeft, width - offsetWidth);
		style.right = "auto";
	}
	const top =
		positionTop ??
		(typeof positionBottom === "number"
			? lowest - arrowPx - positionBottom
			: undefined);
	if (top === undefined) return;
	style.top = within(top, lowest);
	style.bottom = "auto";
}
