const widths = new WeakMap<Element, number>();

const observer = new ResizeObserver((entries) => {
	for (const { target } of entries) {
		widths.set(target, (target as HTMLElement).offsetWidth);
	}
});

/** Keeps the width of an element, since reading it can make the browser lay out the page. */
export function watchWidth(element: HTMLElement): void {
	observer.observe(element);
}

export function widthOf(element: HTMLElement): number {
	return widths.get(element) ?? element.offsetWidth;
}
