import type State from "../../utils/State";
import ListItemView, { type ModelOf } from "../ListItemView";
import type { ParentList } from "./ListedView";
import ListLayout from "./ListLayout";
import type { ItemPosition } from "./layOut";
import type { ListViewOptions } from "./options";

/** A row element and the item that it shows now. */
export interface Placeholder<Row extends ListItemView = ListItemView> {
	index: number;
	el: HTMLElement;
	/** The translation of the element. */
	x: number;
	y: number;
	/** Of the element along the list. */
	size: number;
	/** None while the element is parked. */
	column: number | undefined;
	/** Made for the first item that the element shows, and kept. */
	view: Row | undefined;
}

/** What a list hands to each row view that it creates. */
export interface ListRowOptions<Row extends ListItemView = ListItemView> {
	el: HTMLElement;
	model: ModelOf<Row>;
	state: State | null | undefined;
	parentList: ParentList;
	removeOnDestroy: true;
}

/**
 * Shows the items in a fixed number of row elements. They form a ring over the
 * collection: an element that leaves the view shows the item that enters it.
 */
export default class ListRows<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends ListLayout<Row, Options> {
	items: Placeholder<Row>[] = [];
	isInFrame = false;
	/** How far the list last went at once, below 0 toward its start. */
	travel = 0;
	/** Holds the row elements. */
	readonly rowsBox = createBox("listview-placeholder-container");

	/** The row view for an element, into which it must render. */
	getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<Row>,
	): Row {
		return new ListItemView(options) as Row;
	}

	/** The element on which an item is shown when it is in view. */
	getItemAtIndex(index: number): Placeholder<Row> | undefined {
		return this.items[this.wrapIndex(index)];
	}

	wrapIndex(index: number): number {
		return index < 0 ? index : index % this.getPlaceholdersCount();
	}

	getPlaceholdersCount(): number {
		return this.options.placeholders || 20;
	}

	/** Binds a row element to the item of its index, or to none. */
	updateContent(item: Placeholder<Row>, immediate = false): void {
		const model = this.collection?.at(item.index);
		if (!item.view && model) item.view = this.#createRow(item, model);
		item.view?.setModel(model);
		item.view?.render();
		const place = this.getXYFromIndex(item.index);
		item.x = place?.x ?? 0;
		item.y = place?.y ?? 0;
		if (immediate || this.isInFrame) this.#place(item);
		else this.requestAnimationFrame(() => this.#place(item));
	}

	/** Binds the elements of the items from start to end and of those kept ready. */
	updateRangeContents(start: number, end: number, force = false): void {
		for (const item of this.pointAt(start, end, force))
			this.updateContent(item);
	}

	/**
	 * Points elements at the items around a range, and answers those that showed
	 * another, or all with `force`. Of more items than there are elements the last
	 * ones are shown.
	 */
	protected pointAt(
		start: number,
		end: number,
		force = false,
	): Placeholder<Row>[] {
		const count = this.getItemsCount();
		// The end lies in the row after the view; after the last row there is none.
		const viewEnd = end === count - 1 ? count : end;
		const [before, after] = this.#shareSpares(viewEnd - start);
		const to = Math.min(viewEnd + after, count);
		const from = Math.max(0, start - before, to - this.getPlaceholdersCount());
		const changed: Placeholder<Row>[] = [];
		for (let index = from; index < to; index++) {
			const item = this.getItemAtIndex(index);
			if (!item || (item.index === index && !force)) continue;
			item.index = index;
			changed.push(item);
		}
		return changed;
	}

	/**
	 * Whether the list moves by more than its view at a time. Nothing is kept ready
	 * around the view then: it would be gone before it is seen.
	 */
	protected isJumping(): boolean {
		const size = this.isVertical() ? this.listHeight : this.listWidth;
		return Math.abs(this.travel) > size;
	}

	/** Builds the row elements, parked outside until they have an item. */
	protected createRows(): void {
		const { itemClass = "" } = this.options;
		for (let index = 0; index < this.getPlaceholdersCount(); index++) {
			const el = createBox(itemClass);
			el.style.cssText = "position: absolute; top: -9000px; left: -9000px";
			el.role = "listitem";
			el.inert = true;
			const item = {
				index,
				el,
				x: 0,
				y: 0,
				size: 0,
				column: undefined,
				view: undefined,
			};
			this.items.push(item);
			this.updateContent(item, true);
		}
		this.shareBreadth();
		this.rowsBox.role ??= "list";
		this.rowsBox.append(...this.items.map(({ el }) => el));
	}

	/** Gives every row element its share across the list. */
	protected shareBreadth(): void {
		const share = `${100 / this.getItemsPerRow()}%`;
		for (const { el } of this.items) {
			el.style[this.isVertical() ? "width" : "height"] = share;
		}
	}

	/** What runs here may write to the elements at once. */
	protected inFrame(work: () => void): void {
		this.isInFrame = true;
		try {
			work();
		} finally {
			this.isInFrame = false;
		}
	}

	override onDestroy(): void {
		for (const { view } of this.items) view?.destroy();
		super.onDestroy();
	}

	/** How many items to keep ready before and after the view: first where it goes. */
	#shareSpares(inView: number): [before: number, after: number] {
		if (this.isJumping()) return [0, 0];
		const { placeholderCache = 0 } = this.options;
		const spares = Math.max(0, this.getPlaceholdersCount() - inView);
		const ahead = Math.min(placeholderCache, spares);
		const behind = Math.min(placeholderCache, spares - ahead);
		return this.travel < 0 ? [ahead, behind] : [behind, ahead];
	}

	#createRow({ index, el }: Placeholder<Row>, model: ModelOf<Row>): Row {
		const view = this.getListItemViewAtIndexWithOptions(index, {
			el,
			model,
			state: this.state,
			parentList: this,
			removeOnDestroy: true,
		});
		this.listenTo(view, "all", (name: string, ...args: unknown[]) =>
			this.trigger(name, ...args.slice(0, 3)),
		);
		return view;
	}

	#place(item: Placeholder<Row>): void {
		const { el, x, y, index } = item;
		el.style.transform = `translate(${x}px, ${y}px)`;
		const position = this.positionAtIndex[index];
		if (position) this.#resize(item, position);
		const column = position?.column;
		if (column === item.column) return;
		el.classList.remove(`col-${item.column}`);
		if (column !== undefined) el.classList.add(`col-${column}`);
		// Nobody comes by key, or hears, where nothing is seen.
		el.inert = column === undefined;
		item.column = column;
	}

	/** A row is as long as its place. */
	#resize(item: Placeholder<Row>, position: ItemPosition): void {
		const { top, right, bottom, left } = position;
		const isVertical = this.isVertical();
		const size = isVertical ? bottom - top : right - left;
		if (size === item.size) return;
		item.size = size;
		item.el.style[isVertical ? "height" : "width"] = `${size}px`;
	}
}

export function createBox(className: string): HTMLElement {
	const element = document.createElement("div");
	element.className = className;
	return element;
}
