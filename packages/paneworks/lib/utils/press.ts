/** The second tap of a double tap ends at most this long after the first. */
export const DOUBLE_TAP_MS = 400;

const CONTROLS = "a[href], button, input, select, textarea, label";

let pressed: Element | undefined;

/* After the touch of a tap the browser raises "mousedown" and "mouseup" for it, too. */
const options = { capture: true, passive: true };
for (const type of ["touchstart", "mousedown"]) {
	document.addEventListener(
		type,
		({ target }) => {
			pressed = target instanceof Element ? target : undefined;
		},
		options,
	);
}
for (const type of ["touchend", "touchcancel", "mouseup"]) {
	document.addEventListener(
		type,
		() => {
			pressed = undefined;
		},
		options,
	);
}

/** Whether a finger or a button of the mouse is down. */
export function isPressing(): boolean {
	return pressed !== undefined;
}

/** Whether a finger or a button of the mouse is down on a button, a link or a field. */
export function isPressingControl(): boolean {
	return Boolean(pressed?.closest(CONTROLS));
}
