const callbacks = new WeakMap<Element, () => void>();

const observer = new ResizeObserver((entries) => {
	for (const { target, contentRect } of entries) {
		if (contentRect.width === 0 || contentRect.height === 0) continue;
		observer.unobserve(target);
		callbacks.get(target)?.();
	}
});

/**
 * Calls back once, when an element without a size has got one: on a page that is
 * hidden, in another tab say, nothing can be measured.
 */
export default function whenShown(element: Element, callback: () => void) {
	callbacks.set(element, callback);
	observer.observe(element);
}
