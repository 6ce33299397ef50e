/** A press that goes no further is a click. */
const CLICK_SLOP_PX = 5;

/**
 * Lets a mouse drag what scrolls sideways, as a finger does, until the signal comes. The
 * element is "dragged" meanwhile. Calls back with the way that the mouse went.
 */
export default function dragByMouse(
	element: HTMLElement,
	signal: AbortSignal,
	letGo: (distance: number) => void,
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
			passOverClick(element);
			letGo(distance);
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

/** It comes right behind the release, unless the mouse is elsewhere by then. */
function passOverClick(element: HTMLElement): void {
	const stop = (event: Event) => event.stopPropagation();
	element.addEventListener("click", stop, { capture: true });
	setTimeout(() => element.removeEventListener("click", stop, true));
}
