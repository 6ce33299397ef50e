const widths = new WeakMap<Element, number>();

const observer = new ResizeObserver((entries) => {
	for (const { target } of entries) {
		widths.set(target, (target as HTMLElement).offsetWidth);
	}
});

/** Keeps an element's width at hand, so that asking for it never costs a layout. */
export function watchWidth(element: HTMLElement): void {
	observer.observe(element);
}

export function widthOf(element: HTMLElement): number {
	return widths.get(element) ?? element.offsetWidth;
}
