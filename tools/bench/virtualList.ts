import {
	elementScroll,
	observeElementOffset,
	observeElementRect,
	Virtualizer,
} from "@tanstack/virtual-core";

interface Options {
	count: number;
	/** The number of elements side by side. */
	lanes?: number;
	heightOf(index: number): number;
	create(index: number): HTMLElement;
}

/**
 * Shows elements in a list made with the library, in the recommended way, and returns the
 * element that scrolls.
 */
export function showVirtualList(
	stage: HTMLElement,
	{ count, lanes = 1, heightOf, create }: Options,
): HTMLElement {
	const scroller = document.createElement("div");
	scroller.style.cssText = "height: 100%; overflow: hidden auto";
	const box = document.createElement("div");
	box.style.position = "relative";
	scroller.append(box);
	stage.append(scroller);

	const shown = new Map<number, HTMLElement>();
	const virtualizer = new Virtualizer<HTMLElement, HTMLElement>({
		count,
		lanes,
		getScrollElement: () => scroller,
		estimateSize: heightOf,
		scrollToFn: elementScroll,
		observeElementRect,
		observeElementOffset,
		onChange: render,
	});

	/** Creates an element for each item that comes into view, and removes it afterwards. */
	function render(): void {
		const items = virtualizer.getVirtualItems();
		const kept = new Set(items.map(({ index }) => index));
		for (const [index, el] of shown) {
			if (kept.has(index)) continue;
			el.remove();
			shown.delete(index);
		}
		for (const { index, start, size, lane } of items) {
			if (shown.has(index)) continue;
			const el = create(index);
			el.style.cssText = `position: absolute; top: 0; left: 0; width: ${100 / lanes}%; height: ${size}px; transform: translate(${100 * lane}%, ${start}px)`;
			shown.set(index, el);
			box.append(el);
		}
	}

	virtualizer._didMount();
	virtualizer._willUpdate();
	box.style.height = `${virtualizer.getTotalSize()}px`;
	render();
	return scroller;
}
