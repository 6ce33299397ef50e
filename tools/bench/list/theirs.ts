/*
 * Flattens the garments into one array of group headers and rows, which the virtual list reads by
 * index for its count, heights and elements.
 */
import { showVirtualList } from "../virtualList";
import { create, GROUP_HEIGHT, garments, type Item, Row } from "./items";

type Entry = Item | { group: string; height: number };

/** Shows the items in a list made with a library, and returns the element that scrolls. */
export function showTheirs(stage: HTMLElement): HTMLElement {
	const entries = listEntries();
	const at = (index: number) => entries[index] as Entry;
	return showVirtualList(stage, {
		count: entries.length,
		heightOf: (index) => at(index).height,
		create: (index) => createEntry(at(index)),
	});
}

function createEntry(entry: Entry): HTMLElement {
	// Only items have texts, so an entry without them is a group header.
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
		// Groups A, A, B give header, item, item, header, item, so items of a group must be
		// adjacent.
		if (item.group === last) return item;
		last = item.group;
		return [{ group: last, height: GROUP_HEIGHT }, item];
	});
}
