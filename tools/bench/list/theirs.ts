import {
	elementScroll,
	observeElementOffset,
	observeElementRect,
	Virtualizer,
} from "@tanstack/virtual-core";
import { create, GROUP_HEIGHT, garments, type Item, Row } from "./items";

type Entry = Item | { group: string; height: number };

const entries = listEntries();

/** Shows the items in a list made with the library, in the way that it recommends. */
export function showTheirs(stage: HTMLElement): HTMLElement {
	const scroller = create("div");
	scroller.style.cssText = "height: 100%; overflow: hidden auto";
	const box = create("div");
	box.style.position = "relative";
	scroller.append(box);
	stage.append(scroller);

	const shown = new Map<number, HTMLElement>();
	const virtualizer = new Virtualizer<HTMLElement, HTMLElement>({
		count: entries.length,
		getScrollElement: () => scroller,
		estimateSize: (index) => entries[index]?.height ?? 0,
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
		for (const { index, start } of items) {
			const entry = entries[index];
			if (shown.has(index) || !entry) continue;
			const el = createEntry(entry);
			el.style.cssText = `position: absolute; top: 0; left: 0; width: 100%; height: ${entry.height}px; transform: translateY(${start}px)`;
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

function createEntry(entry: Entry): HTMLElement {
	if ("texts" in entry) {
		const el = create("div", "row");
		new Row(el).show(entry);
		return el;
	}
	const el = create("div", "ui-list-group");
	const title = create("span");
	title.textContent = entry.group;
	el.append(title);
	return el;
}

function listEntries(): Entry[] {
	let last = "";
	return garments.models.flatMap(({ attributes }) => {
		const item = attributes as Item;
		if (item.group === last) return item;
		last = item.group;
		return [{ group: last, height: GROUP_HEIGHT }, item];
	});
}
