/** Up to this distance a press is a click. */
const CLICK_SLOP_PX = 5;

/**
 * Lets a mouse scroll an element sideways by dragging, until the signal comes. The element has
 * the class "dragged" meanwhile. Calls back with the distance at the end.
 */
export default function dragByMouse(
	element: HTMLElement,
	signal: AbortSignal,
	onEnd: (distance: number) => void,
): void {
	const press = ({ button, clientX, pointerType }: PointerEvent) => {
		if (pointerType !== "mouse" || button !== 0) return;
		if (getComputedStyle(element).overflowX === "hidden") return;
		const start = element.scrollLeft;
		const held = new AbortController();
		const options = { signal: held.signal };
		signal.addEventListener("abort", () => held.abort(), options);
		let distance = 0;
		const move = (event: PointerEvent) => {
			distance = event.clientX - clientX;
			if (Math.abs(distance) > CLICK_SLOP_PX) element.classList.add("dragged");
			if (element.classList.contains("dragged"))
				element.scrollLeft = start - distance;
		};
		const release = () => {
			held.abort();
			if (!element.classList.contains("dragged")) return;
			element.classList.remove("dragged");
			ignoreNextClick(element);
			onEnd(distance);
		};
		document.addEventListener("pointermove", move, options);
		document.addEventListener("pointerup", release, options);
		document.addEventListener("pointercancel", release, options);
	};
	element.addEventListener("pointerdown", press, { signal });
	element.addEventListener("dragstart", (event) => event.preventDefault(), {
		signal,
	});
}

/**
 * Stops the click that follows the end of a drag. No click follows when the mouse is on
 * another element.
 */
function ignoreNextClick(element: HTMLElement): void {
	const stop = (event: Event) => event.stopPropagation();
	element.addEventListener("click", stop, { capture: true });
	setTimeout(() => element.removeEventListener("click", stop, true));
}
