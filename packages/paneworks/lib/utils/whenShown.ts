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
 * Calls back once with the size of an element, in the frame in which it has one. Elements on a
 * hidden page have none.
 */
export default function whenShown(
	element: Element,
	callback: (size: Size) => void,
): void {
	callbacks.set(element, callback);
	observer.observe(element);
}
