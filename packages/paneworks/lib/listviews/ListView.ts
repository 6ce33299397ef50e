import { $, type Model } from "modelbase";
import BaseView, { type Given } from "../BaseView";
import { debounceTrailing } from "../utils/debounce";
import type { Content } from "../utils/html";
import type State from "../utils/State";
import { overflowScrolling } from "../utils/style";
import ListGroupView from "./ListGroupView";
import ListItemView, { type ModelOf } from "./ListItemView";
import createBox from "./list/createBox";
import {
	DOWN_TOP,
	followScrolling,
	LEFT_RIGHT,
	RIGHT_LEFT,
	TOP_DOWN,
} from "./list/direction";
import EmptyBox from "./list/EmptyBox";
import GroupHeaders from "./list/GroupHeaders";
import keepsPlace from "./list/keepsPlace";
import { leaveControl, pressKey } from "./list/keys";
import type { ParentList } from "./list/ListedView";
import type { ItemPosition, ListGroup, ListRow } from "./list/layOut";
import layOutItems from "./list/layOutItems";
import {
	LIST_DEFAULTS,
	type ListCollection,
	type ListSettings,
	type ListViewOptions,
} from "./list/options";
import PlainModels from "./list/PlainModels";
import PullToRefresh from "./list/PullToRefresh";
import {
	findItem,
	findRange,
	getStartOf,
	type ItemRange,
} from "./list/positions";
import RowPool, { PARKED_PX, type Placeholder } from "./list/RowPool";
import { followScroll, stopFollowing } from "./list/scrollFrames";
import { changeItemsPerRow, scrollList } from "./list/scrolling";
import {
	findClicked,
	hearFingers,
	type ListPoint,
	type ListSelection,
	markTouched,
	toPoint,
	unmark,
	unmarkMoved,
	unmarkReleased,
} from "./list/touch";
import "./ListView.css";

/** What a list hands to each row view that it creates. */
export interface ListRowOptions<Row extends ListItemView = ListItemView> {
	el: HTMLElement;
	model: ModelOf<Row>;
	state: State | null | undefined;
	parentList: ParentList;
	removeOnDestroy: true;
}

const SCROLL_MS = 200;
const SCROLL_START_MS = 500;
/** A list that hasn't moved for so long has come to rest. */
const SETTLE_MS = 100;

/**
 * Shows a collection as rows in a scrolling element, however long it is, with a few
 * row elements. A subclass gives the row views and their sizes, and answers to taps,
 * to the end of the list and to a pull by the hooks `onSelectItem`, `onLoadMore` and
 * `onRefresh`. Every event of a row is raised on the list again. There is one to
 * start from in `packages/paneworks/demo/list`.
 */
export default class ListView<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends BaseView<Options> {
	static readonly ORIENTATION_VERTICAL = "vertical";
	static readonly ORIENTATION_HORIZONTAL = "horizontal";
	/** The directions that "change:direction" tells. */
	static readonly TOP_DOWN = TOP_DOWN;
	static readonly DOWN_TOP = DOWN_TOP;
	static readonly LEFT_RIGHT = LEFT_RIGHT;
	static readonly RIGHT_LEFT = RIGHT_LEFT;

	declare options: Options & Given<ListViewOptions, keyof typeof LIST_DEFAULTS>;
	declare collection: Options["collection"];

	/** Minus the scroll offsets, as the last scroll frame left them. */
	x = 0;
	y = 0;
	previousX = 0;
	previousY = 0;
	direction: number | undefined;
	previousDirection: number | undefined;
	/** Where a vertical list last turned, until that has been told. */
	startChangeDirectionAt: number | undefined;
	/** How far the list last went at once, below 0 toward its start. */
	travel = 0;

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

	/** The list's place on the page, as the last pointer event found it. */
	offsetX = 0;
	offsetY = 0;
	/** Where the current touch began, and how far the list was scrolled then. */
	touchX = 0;
	touchY = 0;
	touchStartedAtScrollX = 0;
	touchStartedAtScrollY = 0;
	/** How far the finger has pulled the list beyond its start. */
	overscrollX = 0;
	overscrollY = 0;
	isOverscrolling = false;
	/** The marked row. */
	activeItem: Placeholder<Row> | undefined;

	/** From a selection until its `done`; further taps are ignored. */
	isClicking = false;
	isLoadingMore = false;
	isRefreshing = false;
	/** Whether the list does its work in an animation frame. */
	isInFrame = false;

	/** Holds all that scrolls between the header and the footer view. */
	readonly contentBox = createBox("listview-container");
	readonly #pool = new RowPool<Row>(this);
	readonly #headers = new GroupHeaders(this);
	readonly #empty = new EmptyBox(this);
	readonly #pull = new PullToRefresh(this);
	readonly #plainModels = new PlainModels();
	readonly #listeners = new AbortController();
	readonly #sizes = new ResizeObserver(() => this.#followSizes());
	#rendering: ReturnType<typeof setTimeout> | undefined;
	/** How often the list got other items. */
	#resets = 0;
	/** When the list last scrolled. */
	#movedAt = Number.NEGATIVE_INFINITY;
	/** One layout serves all models that come, or go, in one turn. */
	readonly #addLater = debounceTrailing(() => this.onAdd(), 0);
	readonly #removeLater = debounceTrailing(() => this.onRemove(), 0);
	/** What lies around the view is made ready once the list has come to rest. */
	readonly #settleLater = debounceTrailing(() => {
		this.travel = 0;
		this.requestAnimationFrame(() => this.#showView());
	}, SETTLE_MS);

	constructor(options: ListSettings<Options>) {
		super(options as Options);
		this.el.addEventListener("scroll", () => this.onScroll());
		hearFingers(this, this.#listeners.signal);
		this.collection = undefined;
		this.setCollection(options.collection);
	}

	override defaults(): ListViewOptions {
		return { ...super.defaults(), ...LIST_DEFAULTS };
	}

	override kitName() {
		return "ListView" as const;
	}

	/** Answers a tap on a row, and calls `done` when the next one may come. */
	onSelectItem?(selection: ListSelection<Row>, done: () => void): void;

	/** Loads more items into the collection, then calls `done`. */
	onLoadMore?(done: () => void): void;

	/** Refreshes the collection, then calls `done`, with false when it failed. */
	onRefresh?(done: (ok?: boolean) => void): void;

	/** Whether there may be more items. */
	shouldLoadMore(): boolean {
		return true;
	}

	/** The row view for an element, into which it must render. */
	getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<Row>,
	): Row {
		return new ListItemView(options) as Row;
	}

	/** The size of an item along the list; without a number it gets the option's. */
	getListItemSizeAtIndexWithOptions(
		_index: number,
		_options: { model: ModelOf<Row>; state?: State | null },
	): number | undefined {
		return undefined;
	}

	getListGroupViewWithOptions(options: {
		group: unknown;
		index: number;
		state: State | null | undefined;
	}): BaseView {
		return new ListGroupView({ ...options, parentList: this });
	}

	/** The size of a group's header; without a number it gets the option's. */
	getListGroupSizeWithOptions(_options: {
		group: unknown;
		state: State | null | undefined;
	}): number | undefined {
		return undefined;
	}

	override className(): string {
		return `ui-list-view ${this.addClass()}`;
	}

	/** The row elements, each with its view and the index of the item that it shows. */
	get items(): Placeholder<Row>[] {
		return this.#pool.items;
	}

	/** Holds the row elements. */
	get rowsBox(): HTMLElement {
		return this.#pool.box;
	}

	/** Builds the list; it shows what changes by itself, so once is enough. */
	override render(): this {
		clearTimeout(this.#rendering);
		const { delayedRender } = this.options;
		if (delayedRender) {
			this.#rendering = setTimeout(() => this.requestRender(), delayedRender);
		} else {
			this.requestRender();
		}
		return this;
	}

	requestRender(): void {
		if (this.rafId !== undefined) this.cancelAnimationFrame(this.rafId);
		this.rafId = this.requestAnimationFrame(() => {
			this.rafId = undefined;
			if (this.isDestroyed()) return;
			const isDone = this.onRender(this.rendered) !== false;
			if (isDone) this.rendered = true;
			this.#fillView();
		});
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return undefined;
		const { el, contentBox, options } = this;
		this.measureList();
		el.classList.add("overflow-scroll", options.orientation);
		if (!this.isVertical()) el.style.whiteSpace = "nowrap";
		this.resume();
		this.#empty.build();
		contentBox.append(this.#headers.box, this.#pool.box);
		this.#layOut();
		this.inFrame(() => {
			this.#pool.showAll(this.#getRange());
			this.renderGroups();
		});
		el.append(this.#empty.el, contentBox);
		this.#addViews();
		if (options.pullToRefresh) el.prepend(this.#pull.createIndicator());
		this.#sizes.observe(el);
		this.#startMomentum();
		return undefined;
	}

	/** Brings the group headers where the last layout has them. */
	renderGroups(): void {
		this.#headers.render();
	}

	/** Binds a row element to the item of its index, or to none. */
	updateContent(item: Placeholder<Row>, immediate = false): void {
		const model = item.view?.model;
		this.#pool.bind(item, immediate);
		if (item.view?.model === model) return;
		if (item === this.activeItem) unmark(this);
		leaveControl(this, item);
	}

	/** Binds the elements of the items from start up to end, and makes ready those around. */
	updateRangeContents(start: number, end: number, force = false): void {
		this.#pool.show({ from: start, to: end }, force);
		this.#headers.show();
	}

	/** Binds all row elements again: those in view to what is there now. */
	updateAllContents(): void {
		if (!this.rendered) return;
		this.#pool.showAll(this.#getRange());
		this.renderGroups();
	}

	/** Measures the list and lays it out anew. */
	resizeContainer(): this {
		this.measureList();
		if (this.rendered) this.#layOut();
		return this;
	}

	/** Measures the list and shows its items again, in the next frame. */
	refresh(): this {
		this.requestAnimationFrame(() => this.inFrame(() => this.#showContents()));
		return this;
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

	reset(): void {
		this.onReset();
	}

	sync(): void {
		this.onSync();
	}

	getCollection(): Options["collection"] {
		return this.collection;
	}

	/** Shows another collection. Plain models get one of the same class as the last. */
	setCollection(
		items?: ListCollection<ModelOf<Row>> | ModelOf<Row>[] | null,
	): void {
		const last = this.collection;
		if (last) this.stopListening(last);
		if (items !== last) this.#plainModels.drop();
		this.collection = (
			Array.isArray(items) ? this.#plainModels.wrap(items, last) : items
		) as Options["collection"];
		this.#empty.wait();
		this.#followCollection();
		this.onReset(last?.models);
	}

	/** Replaces all that the list shows while it is empty. */
	setEmptyText(text: Content): void {
		this.options.emptyText = text;
		this.#empty.fill(text);
	}

	/** Changes the columns, and keeps the first visible item where it is. */
	setItemsPerRow(count: number): void {
		changeItemsPerRow(this, count);
	}

	pullToRefresh(): void {
		if (this.isRefreshing || !this.onRefresh) return;
		this.#pull.refresh((done) => this.onRefresh?.(done));
	}

	showPullToRefresh(): void {
		this.#pull.show();
	}

	hidePullToRefresh(): void {
		this.#pull.hide();
	}

	updatePullToRefreshOverscrollPosition(): void {
		this.#pull.place();
	}

	loadMore(): void {
		if (this.isLoadingMore || !this.onLoadMore || !this.shouldLoadMore()) {
			return;
		}
		const count = this.getItemsCount();
		const resets = this.#resets;
		this.isLoadingMore = true;
		this.onLoadMore(() => {
			// The list may ask for more of its new items already.
			if (resets !== this.#resets) return;
			this.isLoadingMore = false;
			if (this.getItemsCount() > count) this.#addLater();
		});
	}

	scrollTop(animated?: boolean, duration?: number): void {
		this.scrollTo(0, animated, duration, () =>
			this.changeDirection(this.isVertical() ? DOWN_TOP : RIGHT_LEFT),
		);
	}

	scrollBottom(animated?: boolean, duration?: number): void {
		const { scrollHeight, scrollWidth } = this.el;
		const isVertical = this.isVertical();
		this.scrollTo(
			isVertical ? scrollHeight : scrollWidth,
			animated,
			duration,
			() => this.changeDirection(isVertical ? TOP_DOWN : LEFT_RIGHT),
		);
	}

	scrollTo(
		position: number,
		animated = false,
		duration = SCROLL_MS,
		done?: () => void,
	): void {
		scrollList(this, position, animated ? duration : 0, done);
	}

	changeDirection(direction: number): void {
		this.direction = direction;
		this.previousDirection = direction;
		this.trigger("change:direction", direction);
	}

	/** Raised once for a scroll, however long it goes on. */
	triggerScrollStart(): void {
		const restedAt = this.#movedAt + SCROLL_START_MS;
		this.#movedAt = performance.now();
		if (this.#movedAt > restedAt) this.trigger("scroll:start");
	}

	onScroll(): void {
		if (!this.isDestroyed()) followScroll(this);
	}

	/** Does the work of a scroll, in an animation frame. */
	onMove(): void {
		const { x, y } = this;
		this.measureHeader();
		followScrolling(this);
		this.#pull.showProgress();
		if (this.#isNearEnd()) this.loadMore();
		this.triggerScrollStart();
		this.#showFrom(x, y);
	}

	/**
	 * Shows what is in view where the program has scrolled the list: that is told by the
	 * next frame alone. A list that the web view pulls beyond its start is left to it, and one
	 * that isn't shown doesn't know where it is.
	 */
	catchUp(): void {
		const { x, y } = this;
		if (!this.rendered || y > 0 || !this.el.clientWidth) return;
		if (this.isVertical()) this.y = -this.el.scrollTop;
		else this.x = -this.el.scrollLeft;
		if (x !== this.x || y !== this.y) this.#showFrom(x, y);
	}

	onTouchStart(event: MouseEvent | TouchEvent): void {
		this.catchUp();
		this.#pull.start();
		markTouched(this, event);
	}

	onTouchMove(event: MouseEvent | TouchEvent): void {
		this.#pull.follow(event);
		unmarkMoved(this, event);
	}

	onTouchEnd(_event: MouseEvent | TouchEvent): void {
		this.#pull.end();
		unmarkReleased(this);
	}

	onTouchCancel(event: TouchEvent): void {
		this.overscrollY = 0;
		this.onTouchEnd(event);
	}

	onClick(event: MouseEvent): void {
		if (this.isClicking || this.isRefreshing || !this.onSelectItem) return;
		this.catchUp();
		const { item, element } = findClicked(this, event);
		if (!item?.view || !element) return;
		this.isClicking = true;
		this.onSelectItem({ view: item.view, element }, () => {
			this.isClicking = false;
		});
	}

	onKeyDown(event: KeyboardEvent): void {
		pressKey(this, event);
	}

	/** The rows that were there stay as they are: a page may come while the list moves. */
	onAdd(): void {
		this.#empty.update();
		this.#showContents(() => this.#pool.showChanges(this.#getRange()));
	}

	onRemove(): void {
		this.sync();
	}

	onSync(): void {
		this.#empty.update();
		this.#showContents();
	}

	/** Items may have changed their sizes and groups with their order. */
	onSort(): void {
		this.#showContents();
	}

	/** Other items are shown from their start, the same ones stay where they are. */
	onReset(lastModels: Model[] = []): void {
		this.#resets++;
		this.isLoadingMore = false;
		if (!this.rendered) return;
		const { models = [] } = this.collection ?? {};
		const stays = keepsPlace(lastModels, models, this.#getRange().from);
		this.requestAnimationFrame(() => {
			if (!stays) this.#returnToStart();
			this.inFrame(() => this.sync());
		});
	}

	override onDestroy(): void {
		clearTimeout(this.#rendering);
		this.#addLater.cancel();
		this.#removeLater.cancel();
		this.#settleLater.cancel();
		this.#listeners.abort();
		this.#sizes.disconnect();
		stopFollowing(this);
		$(this.el).stop();
		this.#empty.destroy();
		this.#pull.destroy();
		this.#plainModels.drop();
		this.#pool.destroy();
		this.#headers.destroy();
		super.onDestroy();
	}

	isVertical(): boolean {
		return this.options.orientation === ListView.ORIENTATION_VERTICAL;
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

	/** The element on which an item is shown when it is in view. */
	getItemAtIndex(index: number): Placeholder<Row> | undefined {
		return this.items[this.wrapIndex(index)];
	}

	wrapIndex(index: number): number {
		return index < 0 ? index : index % this.#pool.size;
	}

	/** The translation that puts a row element on an item. */
	getXYFromIndex(index: number): { x: number; y: number } | undefined {
		const position = this.positionAtIndex[index];
		if (!position) return undefined;
		const share = Math.floor(this.getBreadth() / this.getItemsPerRow());
		const across = position.column * share + PARKED_PX;
		return this.isVertical()
			? { x: across, y: position.top + PARKED_PX }
			: { x: position.left + PARKED_PX, y: across };
	}

	/**
	 * The first and the last index in view, where the last is that of the row after
	 * the view; -1 where there is none, as when the view begins in the last row.
	 */
	getStartEndIndex(): { startIndex: number; endIndex: number } {
		const { rows } = this;
		const startOf = getStartOf(this.isVertical());
		const begin = Math.max(0, this.getViewStart());
		const end = begin + this.getViewSize();
		const isLater = (offset: number) => (row: ListRow) => startOf(row) > offset;
		const next = rows.findIndex(isLater(begin));
		const last = rows.find(isLater(end)) ?? rows.at(-1);
		return {
			startIndex: rows[next && next - 1]?.start.index ?? -1,
			endIndex: last?.end.index ?? -1,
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

	/** The row element at a point of the content. */
	getItemFromXY(x: number, y: number): Placeholder<Row> | undefined {
		return this.getItemAtIndex(this.getIndexFromXY(x, y));
	}

	binarySearch(rowItems: ItemPosition[][], x: number, y: number): number {
		const isVertical = this.isVertical();
		const shift = this.#getHeaderShift();
		const left = Math.abs(x) - (isVertical ? 0 : shift);
		const top = Math.abs(y) - (isVertical ? shift : 0);
		return findItem(rowItems, isVertical, left, top);
	}

	normalizeEvent(event: MouseEvent | TouchEvent): ListPoint {
		return toPoint(this, event);
	}

	/** A list that isn't shown yet keeps the layout it had. */
	calculateRowPosition(): void {
		const { listWidth, listHeight } = this;
		if (listWidth && listHeight) Object.assign(this, layOutItems(this));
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

	/** The offset of the content at which the view begins, below 0 over a header. */
	getViewStart(): number {
		const scrolled = Math.abs(this.isVertical() ? this.y : this.x);
		return scrolled - this.#getHeaderShift();
	}

	/** How much of the list's length is in view. */
	getViewSize(): number {
		return this.isVertical() ? this.listHeight : this.listWidth;
	}

	/** The list's size across its axis. */
	getBreadth(): number {
		return this.isVertical() ? this.listWidth : this.listHeight;
	}

	/**
	 * Whether the list moves by more than its view at a time. Nothing is kept ready
	 * around the view then: it would be gone before it is seen.
	 */
	isJumping(): boolean {
		return Math.abs(this.travel) > this.getViewSize();
	}

	/** What runs here may write to the elements at once. */
	inFrame(work: () => void): void {
		this.isInFrame = true;
		try {
			work();
		} finally {
			this.isInFrame = false;
		}
	}

	#followCollection(): void {
		const { collection } = this;
		if (!collection) return;
		this.listenTo(collection, "sync", () => this.onSync());
		this.listenTo(collection, "reset", (_collection, { previousModels }) =>
			this.onReset(previousModels),
		);
		this.listenTo(collection, "sort", () => this.onSort());
		this.listenTo(collection, "add", this.#addLater);
		this.listenTo(collection, "remove", this.#removeLater);
	}

	#layOut(): void {
		this.calculateRowPosition();
		const length = `${this.containerSize}px`;
		const [width, height] = this.isVertical()
			? ["100%", length]
			: [length, "100%"];
		const boxes = [this.contentBox, this.#headers.box, this.#pool.box];
		for (const { style } of boxes) Object.assign(style, { width, height });
		if (this.getViewStart() + this.getViewSize() > this.containerSize)
			this.#readOffsets();
		this.#pool.fit();
	}

	/** Whoever was at an end that has gone is taken back, and hears of it a frame later. */
	#readOffsets(): void {
		if (this.y) this.y = -this.el.scrollTop;
		if (this.x) this.x = -this.el.scrollLeft;
	}

	#showContents(showRows = () => this.#pool.showAll(this.#getRange())): void {
		if (!this.rendered || this.isDestroyed()) return;
		this.resizeContainer();
		showRows();
		this.renderGroups();
		this.#fillView();
	}

	/** Brings the rows to where the list has gone. */
	#showFrom(x: number, y: number): void {
		this.travel = x - this.x + y - this.y || this.travel;
		if (this.isJumping()) this.#settleLater();
		this.#showView();
	}

	/** Brings the rows that are in view now. */
	#showView(): void {
		if (this.isDestroyed()) return;
		const { from, to } = this.#getRange();
		this.inFrame(() => this.updateRangeContents(from, to));
	}

	/** A first page may be shorter than the view, and nobody could scroll to the next. */
	#fillView(): void {
		const isWaiting = !this.getItemsCount() || this.collection?.fetching;
		if (!isWaiting && this.listHeight && this.#isNearEnd()) this.loadMore();
	}

	#isNearEnd(): boolean {
		const { infinite, distance } = this.options;
		const scrolled = -(this.isVertical() ? this.y : this.x);
		const end = this.containerSize - this.getViewSize() - distance;
		return infinite && end < scrolled;
	}

	#returnToStart(): void {
		this.x = 0;
		this.y = 0;
		this.el.scrollTop = 0;
		this.el.scrollLeft = 0;
	}

	/** The items in view. */
	#getRange(): ItemRange {
		const startOf = getStartOf(this.isVertical());
		const begin = Math.max(0, this.getViewStart());
		return findRange(this.rows, startOf, begin, begin + this.getViewSize());
	}

	/** How far the header view moves the items from where the layout has them. */
	#getHeaderShift(): number {
		if (!this.headerSize) return 0;
		return Math.abs(this.headerSize - (this.options.headerSize ?? 0));
	}

	/** They belong to the caller; the list only shows them. */
	#addViews(): void {
		const { headerView, footerView } = this.options;
		if (headerView) {
			headerView.el.style.verticalAlign = "top";
			this.el.prepend(headerView.el);
			headerView.render();
			this.#sizes.observe(headerView.el);
		}
		if (footerView) {
			this.el.append(footerView.el);
			footerView.render();
		}
	}

	/**
	 * A keyboard that goes, a tab that opens or a header that folds brings more rows
	 * into view. They are laid out anew only when their breadth is another.
	 */
	#followSizes(): void {
		const breadth = this.getBreadth();
		this.measureList();
		this.headerSize = 0;
		this.measureHeader();
		// One that scrolled on while its tab was left was heard of at its start.
		this.catchUp();
		if (this.getBreadth() !== breadth) {
			this.refresh();
			return;
		}
		this.inFrame(() => this.#pool.fit());
		this.#showView();
	}

	/** Some web views scroll with momentum only once the class has come anew. */
	#startMomentum(): void {
		this.requestAnimationFrame(() => {
			this.el.classList.remove("overflow-scroll");
			this.requestAnimationFrame(() =>
				this.el.classList.add("overflow-scroll"),
			);
		});
	}
}

export type { ListCollection, ListPoint, ListSelection, ListViewOptions };
