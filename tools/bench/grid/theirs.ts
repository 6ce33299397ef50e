import {
	elementScroll,
	observeElementOffset,
	observeElementRect,
	Virtualizer,
} from "@tanstack/virtual-core";
import type SearchProducts from "../../../packages/vendora/lib/search/SearchProducts";
import { measureGrid } from "../../../packages/vendora/lib/search/views/gridGeometry";
import { createCard } from "./card";

/** Shows the same cards in a list made with the library, in the way that it recommends. */
export function showTheirs(
	stage: HTMLElement,
	{ models }: SearchProducts,
): void {
	const { itemsPerRow, itemWidth, itemHeight } = measureGrid();
	const scroller = document.createElement("div");
	scroller.style.cssText = "height: 100%; overflow: hidden auto";
	const box = document.createElement("div");
	box.style.position = "relative";
	scroller.append(box);
	stage.append(scroller);

	const shown = new Map<number, HTMLElement>();
	const virtualizer = new Virtualizer<HTMLElement, HTMLElement>({
		count: models.length,
		lanes: itemsPerRow,
		getScrollElement: () => scroller,
		estimateSize: () => itemHeight,
		scrollToFn: elementScroll,
		observeElementRect,
		observeElementOffset,
		onChange: render,
	});

	/** Elements come with their items and go with them. */
	function render(): void {
		const items = virtualizer.getVirtualItems();
		const kept = new Set(items.map(({ index }) => index));
		for (const [index, el] of shown) {
			if (kept.has(index)) continue;
			el.remove();
			shown.delete(index);
		}
		for (const { index, start, lane } of items) {
			const product = models[index];
			if (shown.has(index) || !product) continue;
			const el = createCard(product);
			el.style.cssText = `position: absolute; top: 0; left: 0; width: ${itemWidth}px; height: ${itemHeight}px; transform: translate(${lane * itemWidth}px, ${start}px)`;
			shown.set(index, el);
			box.append(el);
		}
	}

	virtualizer._didMount();
	virtualizer._willUpdate();
	box.style.height = `${virtualizer.getTotalSize()}px`;
	render();
}
