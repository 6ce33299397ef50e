interface Size {
	width: number;
	height: number;
}

const callbacks = new WeakMap<Element, (size: Size) => void>();

const observer = new ResizeObserver((entries) => {
	for (const { target, contentRect } of entries) {
		const { width, height } = contentRect;
		if (width === 0 || height === 0) continue;
		observer.unobserve(target);
		callbacks.get(target)?.({ width, height });
	}
});

/**
 * Tells an element's size, once, in the frame in which it has one: on a page that is
 * hidden, in another tab say, nothing can be measured.
 */
export default function whenShown(
	element: Element,
	callback: (size: Size) => void,
): void {
	callbacks.set(element, callback);
	observer.observe(element);
}
