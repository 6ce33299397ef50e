import type { default as ListItemView, ModelOf } from "../ListItemView";
import type ListView from "../ListView";
import createBox from "./createBox";
import { countMostInView, getStartOf, type ItemRange } from "./positions";

/** A row element and its present item. */
export interface Placeholder<Row extends ListItemView = ListItemView> {
	/** -1 while it shows no item. */
	index: number;
	el: HTMLElement;
	/** The translation of the element. */
	x: number;
	y: number;
	/** The height of the element, or its width in a horizontal list. */
	size: number;
	/** Undefined while the element is outside the list. */
	column: number | undefined;
	/** Created for the first item of the element, and used for all later ones. */
	view: Row | undefined;
}

/**
 * Elements are placed this far outside the list. The translation of a visible one is larger by
 * this number.
 */
export const PARKED_PX = 9000;
/** The translation of an element without an item. */
const PARKED = { x: 0, y: 0 };

/**
 * The row elements of a list. When an element scrolls out of view, it shows the next item that
 * comes into view: the item with index 12 is on the third element of ten.
 */
export default class RowPool<Row extends ListItemView = ListItemView> {
	readonly items: Placeholder<Row>[] = [];
	readonly box = createBox("listview-placeholder-container");
	readonly #list: ListView<Row>;
	/** The items that were visible last. */
	#shown: ItemRange = { from: 0, to: 0 };
	#prepareFrame: number | undefined;

	constructor(list: ListView<Row>) {
		this.#list = list;
		this.box.role = "list";
	}

	get size(): number {
		return this.items.length || this.#list.options.placeholders || 1;
	}

	/**
	 * Adds elements until there are enough for every part of the list, and never removes one. Each
	 * has its share of the width, less the margins of its style.
	 */
	fit(): void {
		const count = Math.max(this.#countWanted(), this.items.length);
		const isLonger = count > this.items.length;
		while (this.items.length < count) this.#add();
		const rest = 100 - 100 / this.#list.getItemsPerRow();
		const side = this.#list.isVertical() ? "right" : "bottom";
		for (const { el } of this.items) {
			el.style[side] = `calc(${rest}% + ${PARKED_PX}px)`;
		}
		if (isLonger) this.#addRowsToPool();
	}

	/** Shows the visible items, and prepares those around them. */
	show(range: ItemRange, force = false): void {
		this.#shown = range;
		const { from, to } = this.#addSpares();
		for (let index = from; index < to; index++) {
			const item = this.#assign(index, force);
			if (item) this.#list.updateContent(item);
		}
		this.#prepareLater();
	}

	/** Updates all elements, the visible ones first. */
	showAll(range: ItemRange): void {
		this.#shown = range;
		const { from, to } = this.#addSpares();
		for (let index = from; index < to; index++) this.#assign(index);
		for (const item of this.items) {
			if (item.index >= 0 || item.view) this.#list.updateContent(item);
		}
		this.#prepareLater();
	}

	/** Updates the elements whose item, place or size has changed. */
	showChanges(range: ItemRange): void {
		this.show(range);
		for (const item of this.items) {
			const model = this.#getModel(item);
			const { x, y } = this.#list.getXYFromIndex(item.index) ?? PARKED;
			const size = this.#measure(item);
			const hasMoved = x !== item.x || y !== item.y || size !== item.size;
			if (hasMoved || item.view?.model !== model)
				this.#list.updateContent(item);
		}
	}

	/** Shows on an element the item that its `index` names. With -1 it shows nothing. */
	bind(item: Placeholder<Row>, immediate: boolean): void {
		const list = this.#list;
		const model = this.#getModel(item);
		if (!item.view && model) item.view = this.#createView(item, model);
		item.view?.setModel(model);
		item.view?.render();
		const { x, y } = list.getXYFromIndex(item.index) ?? PARKED;
		item.x = x;
		item.y = y;
		if (immediate || list.isInFrame) this.#place(item);
		else list.requestAnimationFrame(() => this.#place(item));
	}

	destroy(): void {
		if (this.#prepareFrame) this.#list.cancelAnimationFrame(this.#prepareFrame);
		for (const { view } of this.items) view?.destroy();
	}

	#getModel({ index }: Placeholder<Row>): ModelOf<Row> | undefined {
		return index < 0 ? undefined : this.#list.collection?.at(index);
	}

	#countWanted(): number {
		const list = this.#list;
		const { placeholders } = list.options;
		const startOf = getStartOf(list.isVertical());
		const most = countMostInView(list.rows, startOf, list.getViewSize());
		if (!most) return 0;
		const wanted = most + 2 * this.#countSpares();
		return Math.max(most, Math.min(wanted, placeholders || wanted));
	}

	/**
	 * The number of elements decides which element shows an item. After elements were added, this
	 * clears those whose item now belongs to another one.
	 */
	#addRowsToPool(): void {
		for (const [number, item] of this.items.entries()) {
			if (item.index < 0 || this.#list.wrapIndex(item.index) === number)
				continue;
			item.index = -1;
			this.#list.updateContent(item);
		}
	}

	/** The number of items to prepare on each side. It is a number of full rows. */
	#countSpares(): number {
		const { placeholderCache } = this.#list.options;
		const itemsPerRow = this.#list.getItemsPerRow();
		return Math.ceil(placeholderCache / itemsPerRow) * itemsPerRow;
	}

	/**
	 * The visible items and those to prepare. Most of them are in the direction in which the list
	 * scrolls. If there are enough, two rows are prepared at a time, which takes less work than one
	 * in every frame.
	 */
	#addSpares(): ItemRange {
		const { from, to } = this.#shown;
		if (this.#list.isJumping()) return this.#shown;
		const spares = Math.max(0, this.size - (to - from));
		const ahead = Math.min(this.#countSpares(), spares);
		const behind = Math.min(ahead, spares - ahead);
		const [before, after] =
			this.#list.travel < 0 ? [ahead, behind] : [behind, ahead];
		const rows = 2 * this.#list.getItemsPerRow();
		const step = behind > rows ? rows : 1;
		const start = Math.floor((from - before) / step) * step;
		const end = start + before + to - from + after;
		return {
			from: Math.max(0, start),
			to: Math.min(this.#list.getItemsCount(), end),
		};
	}

	/**
	 * Gives an item to its element, and returns the element if it had another one. An invisible
	 * element without a row view is left to `#prepareLater`.
	 */
	#assign(index: number, force = false): Placeholder<Row> | undefined {
		const item = this.#list.getItemAtIndex(index);
		if (!item || (item.index === index && !force)) return undefined;
		const { from, to } = this.#shown;
		if (!item.view && (index < from || index >= to)) return undefined;
		item.index = index;
		return item;
	}

	/**
	 * Creates the row views of invisible elements, one in each frame, so that they don't hold up a
	 * page that moves in.
	 */
	#prepareLater(): void {
		const list = this.#list;
		if (this.#prepareFrame || this.items.every(({ view }) => view)) return;
		this.#prepareFrame = list.requestAnimationFrame(() => {
			this.#prepareFrame = undefined;
			const { from, to } = this.#addSpares();
			for (let index = from; index < to; index++) {
				const item = list.getItemAtIndex(index);
				if (!item || item.view) continue;
				item.index = index;
				list.inFrame(() => list.updateContent(item));
				this.#prepareLater();
				return;
			}
		});
	}

	/** Adds an element outside the list. It moves in with its first item. */
	#add(): void {
		const { itemClass } = this.#list.options;
		const el = createBox(itemClass);
		el.style.cssText = `position: absolute; top: -${PARKED_PX}px; left: -${PARKED_PX}px`;
		el.role = "listitem";
		el.inert = true;
		if (this.#list.onSelectItem) el.tabIndex = 0;
		this.items.push({
			index: -1,
			el,
			x: 0,
			y: 0,
			size: 0,
			column: undefined,
			view: undefined,
		});
		this.box.append(el);
	}

	#createView({ index, el }: Placeholder<Row>, model: ModelOf<Row>): Row {
		const list = this.#list;
		const view = list.getListItemViewAtIndexWithOptions(index, {
			el,
			model,
			state: list.state,
			parentList: list,
			removeOnDestroy: true,
		});
		list.listenTo(view, "all", (name: string, ...args: unknown[]) =>
			list.trigger(name, ...args.slice(0, 3)),
		);
		return view;
	}

	#place(item: Placeholder<Row>): void {
		const { el, x, y, index } = item;
		const position = this.#list.getPositionAtIndex(index);
		el.style.transform = `translate(${x}px, ${y}px)`;
		this.#resize(item);
		const column = position?.column;
		if (column === item.column) return;
		el.classList.remove(`col-${item.column}`);
		if (column !== undefined) el.classList.add(`col-${column}`);
		// Keys and screen readers don't reach an element outside the list.
		el.inert = column === undefined;
		item.column = column;
	}

	/** Gives the element the height of its item, or the width in a horizontal list. */
	#resize(item: Placeholder<Row>): void {
		const size = this.#measure(item);
		if (size === item.size) return;
		item.size = size;
		const side = this.#list.isVertical() ? "height" : "width";
		item.el.style[side] = `${size}px`;
	}

	/**
	 * The height of the element's item, or its width in a horizontal list. Without an item the
	 * element keeps its own.
	 */
	#measure({ index, size }: Placeholder<Row>): number {
		const position = this.#list.getPositionAtIndex(index);
		if (!position) return size;
		const { top, right, bottom, left } = position;
		return this.#list.isVertical() ? bottom - top : right - left;
	}
}
