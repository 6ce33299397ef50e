import BaseView from "../../BaseView";
import type State from "../../utils/State";
import { overflowScrolling } from "../../utils/style";
import type { default as ListItemView, ModelOf } from "../ListItemView";
import {
	countUpTo,
	type ItemPosition,
	type ListGroup,
	type ListRow,
	layOut,
} from "./layOut";
import {
	LIST_DEFAULTS,
	type ListSettings,
	type ListViewOptions,
} from "./options";

/** What the translation of a row element adds, as the elements rest this far outside. */
const PARKED_PX = 9000;

/** Where everything in a list lies: the sizes of its items, and what is in view. */
export default class ListLayout<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends BaseView<Options> {
	static readonly ORIENTATION_VERTICAL = "vertical";
	static readonly ORIENTATION_HORIZONTAL = "horizontal";

	declare collection: Options["collection"];

	/** Minus the scroll offsets, as the last scroll frame left them. */
	x = 0;
	y = 0;
	listWidth = 0;
	listHeight = 0;
	/** The measured size of the header view; 0 has it measured again. */
	headerSize = 0;
	/** The length of the content. */
	containerSize = 0;
	positionAtIndex: ItemPosition[] = [];
	rows: ListRow[] = [];
	rowItems: ItemPosition[][] = [];
	groups: ListGroup[] = [];

	constructor(options: ListSettings<Options>) {
		super(options as Options);
	}

	override defaults(): ListViewOptions {
		return { ...super.defaults(), ...LIST_DEFAULTS };
	}

	override kitName() {
		return "ListView" as const;
	}

	/** The size of an item along the list; without a number it gets the option's. */
	getListItemSizeAtIndexWithOptions(
		_index: number,
		_options: { model: ModelOf<Row>; state?: State | null },
	): number | undefined {
		return undefined;
	}

	/** The size of a group's header; without a number it gets the option's. */
	getListGroupSizeWithOptions(_options: {
		group: unknown;
		state: State | null | undefined;
	}): number | undefined {
		return undefined;
	}

	isVertical(): boolean {
		return this.options.orientation === ListLayout.ORIENTATION_VERTICAL;
	}

	/** Stops scrolling by finger. */
	pause(): this {
		overflowScrolling(this.el, false, this.options.orientation);
		return this;
	}

	resume(): this {
		overflowScrolling(this.el, true, this.options.orientation);
		return this;
	}

	getItemsCount(): number {
		return this.collection?.length ?? 0;
	}

	getItemsPerRow(): number {
		return this.options.itemsPerRow || 1;
	}

	getRowsCount(): number {
		return Math.ceil(this.getItemsCount() / this.getItemsPerRow());
	}

	getContainerSize(): number {
		return this.containerSize + (this.options.headerSize ?? 0);
	}

	getPositionAtIndex(index: number): ItemPosition | undefined {
		return this.positionAtIndex[index];
	}

	/** The translation that puts a row element on an item. */
	getXYFromIndex(index: number): { x: number; y: number } | undefined {
		const position = this.positionAtIndex[index];
		if (!position) return undefined;
		const isVertical = this.isVertical();
		const breadth = isVertical ? this.listWidth : this.listHeight;
		const across =
			position.column * Math.floor(breadth / this.getItemsPerRow()) + PARKED_PX;
		return isVertical
			? { x: across, y: position.top + PARKED_PX }
			: { x: position.left + PARKED_PX, y: across };
	}

	/** The list's sizes. Where it isn't shown it keeps those that it had. */
	measureList(): void {
		if (!this.el.clientWidth) return;
		this.listWidth = this.$el.width() || this.listWidth;
		this.listHeight = this.$el.height() || this.listHeight;
	}

	measureHeader(): void {
		const { headerView } = this.options;
		if (!headerView || this.headerSize) return;
		const { offsetWidth, offsetHeight } = headerView.el;
		this.headerSize = this.isVertical() ? offsetHeight : offsetWidth;
	}

	/** How far the header view moves the items from where the layout has them. */
	getHeaderShift(): number {
		if (!this.headerSize) return 0;
		return Math.abs(this.headerSize - (this.options.headerSize ?? 0));
	}

	/** A list that isn't shown yet keeps the layout it had. */
	calculateRowPosition(): void {
		const { listWidth, listHeight } = this;
		if (!listWidth || !listHeight) return;
		const isVertical = this.isVertical();
		const { itemHeight = 0, itemWidth = 0, groupBy } = this.options;
		const { groupHeight = 0, groupWidth = 0, headerSize } = this.options;
		const models = this.collection?.models ?? [];
		const { state } = this;
		const layout = layOut({
			count: models.length,
			isVertical,
			itemsPerRow: this.getItemsPerRow(),
			breadth: isVertical ? listWidth : listHeight,
			start: headerSize ?? 0,
			sizeOf: (index) => {
				const model = models[index] as ModelOf<Row>;
				return toSize(
					this.getListItemSizeAtIndexWithOptions(index, { model, state }),
					isVertical ? itemHeight : itemWidth,
				);
			},
			groupOf: (index) => {
				const model = models[index] as ModelOf<Row>;
				return typeof groupBy === "function"
					? groupBy(model)
					: groupBy && model.get(groupBy);
			},
			groupSizeOf: (group) =>
				toSize(
					this.getListGroupSizeWithOptions({ group, state }),
					isVertical ? groupHeight : groupWidth,
				),
		});
		Object.assign(this, layout);
	}

	/**
	 * The first and the last index in view, where the last is that of the row after
	 * the view; -1 where there is none, as when the view begins in the last row.
	 */
	getStartEndIndex(): { startIndex: number; endIndex: number } {
		const { rows } = this;
		const isVertical = this.isVertical();
		const startOf = ({ start }: ListRow) =>
			isVertical ? start.top : start.left;
		const scrolled = Math.abs(isVertical ? this.y : this.x);
		const begin = Math.max(0, scrolled - this.getHeaderShift());
		const end = begin + (isVertical ? this.listHeight : this.listWidth);
		const first = countUpTo(rows, startOf, begin);
		const last = countUpTo(rows, startOf, end);
		const startRow = first < rows.length ? rows[Math.max(first - 1, 0)] : null;
		const endRow = rows[last] ?? rows.at(-1);
		return {
			startIndex: startRow?.start.index ?? -1,
			endIndex: endRow?.end.index ?? -1,
		};
	}

	getStartIndex(): number {
		return this.getStartEndIndex().startIndex;
	}

	getEndIndex(): number {
		return this.getStartEndIndex().endIndex;
	}

	/** The item at a point of the content, or -1. */
	getIndexFromXY(x: number, y: number): number {
		if (!this.listWidth || !this.listHeight) this.measureList();
		this.measureHeader();
		return this.binarySearch(this.rowItems, x, y);
	}

	binarySearch(rowItems: ItemPosition[][], x: number, y: number): number {
		const isVertical = this.isVertical();
		const shift = this.getHeaderShift();
		const left = Math.abs(x) - (isVertical ? 0 : shift);
		const top = Math.abs(y) - (isVertical ? shift : 0);
		let low = 0;
		let high = rowItems.length - 1;
		while (low <= high) {
			const middle = (low + high) >> 1;
			const row = rowItems[middle] ?? [];
			const hit = row.find((position) => contains(position, left, top));
			if (hit) return hit.index;
			const first = row[0];
			const isBefore =
				first && (isVertical ? top < first.top : left < first.left);
			if (isBefore) high = middle - 1;
			else low = middle + 1;
		}
		return -1;
	}
}

function toSize(size: number | undefined, fallback: number): number {
	return typeof size === "number" && !Number.isNaN(size) ? size : fallback;
}

function contains(position: ItemPosition, x: number, y: number): boolean {
	const { left, right, top, bottom } = position;
	return left <= x && x <= right && top <= y && y <= bottom;
}
