const LARGEST_PX = 48;
const SMALLEST_PX = 28;
const STEP_PX = 5;

/** Chooses the largest type in which each line of the element fits. A line that is too long for the smallest one wraps. */
export function fitText(element: HTMLElement): void {
	const { style } = element;
	style.whiteSpace = "nowrap";
	let size = LARGEST_PX;
	const write = () => {
		style.fontSize = `${size}px`;
	};
	write();
	while (element.scrollWidth > element.clientWidth && size > SMALLEST_PX) {
		size = Math.max(size - STEP_PX, SMALLEST_PX);
		write();
	}
	style.whiteSpace = "";
}
