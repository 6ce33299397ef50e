import { $, type Model } from "modelbase";
import BaseView, { type Given } from "../BaseView";
import { debounceTrailing } from "../utils/debounce";
import { renderWithNew } from "../utils/firstRenders";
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
import { moveFocusToRow, pressKey } from "./list/keys";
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
	type ListPoint,
	type ListSelection,
	listenToFingers,
	markTouched,
	toPoint,
	unmark,
	unmarkMoved,
	unmarkReleased,
} from "./list/touch";
import "./ListView.css";

/** The options of every row view that a list creates. */
export interface ListRowOptions<Row extends ListItemView = ListItemView> {
	el: HTMLElement;
	model: ModelOf<Row>;
	state: State | undefined;
	parentList: ParentList;
	removeOnDestroy: true;
}

const SCROLL_MS = 200;
const SCROLL_START_MS = 500;
/** The list counts as still when it hasn't scrolled for this time. */
const STILL_MS = 100;

/**
 * Shows a collection of any length as rows in a scrolling element. It has only as many row
 * elements as the screen needs, and uses them again and again. A subclass creates the row
 * views and gives their sizes. It can have the methods `onSelectItem` for taps, `onLoadMore`
 * for the end of the list, and `onRefresh` for a pull. Every event of a row is raised on the
 * list, too. `packages/paneworks/demo/list` is an example.
 */
export default class ListView<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends BaseView<Options> {
	static readonly ORIENTATION_VERTICAL = "vertical";
	static readonly ORIENTATION_HORIZONTAL = "horizontal";
	/** The arguments of "change:direction". */
	static readonly TOP_DOWN = TOP_DOWN;
	static readonly DOWN_TOP = DOWN_TOP;
	static readonly LEFT_RIGHT = LEFT_RIGHT;
	static readonly RIGHT_LEFT = RIGHT_LEFT;

	declare options: Options & Given<ListViewOptions, keyof typeof LIST_DEFAULTS>;
	declare collection: Options["collection"];

	/** The scroll offsets as negative numbers, at the last animation frame of a scroll. */
	x = 0;
	y = 0;
	previousX = 0;
	previousY = 0;
	direction: number | undefined;
	previousDirection: number | undefined;
	/**
	 * Where a vertical list has changed its direction. Undefined after "change:direction" was
	 * raised for it.
	 */
	startChangeDirectionAt: number | undefined;
	/** The distance of the last scroll event. Less than 0 towards the start. */
	travel = 0;

	listWidth = 0;
	listHeight = 0;
	/** The measured size of the header view. Set it to 0 to have it measured again. */
	headerSize = 0;
	/** The length of the content. */
	containerSize = 0;
	positionAtIndex: ItemPosition[] = [];
	rows: ListRow[] = [];
	rowItems: ItemPosition[][] = [];
	groups: ListGroup[] = [];

	/** The position of the list on the page at the last touch or mouse event. */
	offsetX = 0;
	offsetY = 0;
	/** Where the current touch began, and the scroll offsets at that time. */
	touchX = 0;
	touchY = 0;
	touchStartedAtScrollX = 0;
	touchStartedAtScrollY = 0;
	/** How far the finger has pulled the list beyond its beginning. */
	overscrollX = 0;
	overscrollY = 0;
	isOverscrolling = false;
	/** The row that is marked as pressed. */
	activeItem: Placeholder<Row> | undefined;

	/**
	 * True from a tap on a row until `onSelectItem` has called `done`. Other taps are ignored
	 * meanwhile.
	 */
	isClicking = false;
	isLoadingMore = false;
	isRefreshing = false;
	/** Whether the list runs in an animation frame, where elements can be changed at once. */
	isInFrame = false;

	/** Contains everything between the header and the footer view. */
	readonly contentBox = createBox("listview-container");
	readonly #pool = new RowPool<Row>(this);
	readonly #headers = new GroupHeaders(this);
	readonly #empty = new EmptyBox(this);
	readonly #pull = new PullToRefresh(this);
	readonly #plainModels = new PlainModels();
	readonly #listeners = new AbortController();
	readonly #sizes = new ResizeObserver(() => this.#followSizes());
	#renderTimer: ReturnType<typeof setTimeout> | undefined;
	/**
	 * How often the list got other items. An answer to `onLoadMore` that belongs to earlier items is
	 * ignored.
	 */
	#resets = 0;
	/** When the list last scrolled. */
	#lastScrollMs = Number.NEGATIVE_INFINITY;
	/** Several models that are added or removed together cause one layout. */
	readonly #addLater = debounceTrailing(() => this.onAdd(), 0);
	readonly #removeLater = debounceTrailing(() => this.onRemove(), 0);
	/** Prepares the rows around the visible ones when the list is still. */
	readonly #prepareRowsLater = debounceTrailing(() => {
		this.travel = 0;
		this.requestAnimationFrame(() => this.#showView());
	}, STILL_MS);

	constructor(options: ListSettings<Options>) {
		super(options as Options);
		this.el.addEventListener("scroll", () => this.onScroll());
		listenToFingers(this, this.#listeners.signal);
		this.collection = undefined;
		this.setCollection(options.collection);
	}

	override defaults(): ListViewOptions {
		return { ...super.defaults(), ...LIST_DEFAULTS };
	}

	override kitName() {
		return "ListView" as const;
	}

	/** Called for a tap on a row. The next tap counts after `done`. */
	onSelectItem?(selection: ListSelection<Row>, done: () => void): void;

	/** Loads more items into the collection, and then calls `done`. */
	onLoadMore?(done: () => void): void;

	/** Refreshes the collection, and then calls `done`, with false after a failure. */
	onRefresh?(done: (ok?: boolean) => void): void;

	/** Whether the collection can have more items. */
	shouldLoadMore(): boolean {
		return true;
	}

	/** Creates the row view for an element. The view must render into this element. */
	getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<Row>,
	): Row {
		return new ListItemView(options) as Row;
	}

	/** The height of an item, or its width in a horizontal list. Undefined for that of the options. */
	getListItemSizeAtIndexWithOptions(
		_index: number,
		_options: { model: ModelOf<Row>; state?: State },
	): number | undefined {
		return undefined;
	}

	getListGroupViewWithOptions(options: {
		group: unknown;
		index: number;
		state: State | undefined;
	}): BaseView {
		return new ListGroupView({ ...options, parentList: this });
	}

	/**
	 * The height of a group's header, or its width in a horizontal list. Undefined for that of the
	 * options.
	 */
	getListGroupSizeWithOptions(_options: {
		group: unknown;
		state: State | undefined;
	}): number | undefined {
		return undefined;
	}

	override className(): string {
		return `ui-list-view ${this.addClass()}`;
	}

	/** The row elements with their views and the index of their item. */
	get items(): Placeholder<Row>[] {
		return this.#pool.items;
	}

	/** Contains the row elements. */
	get rowsBox(): HTMLElement {
		return this.#pool.box;
	}

	/** Builds the list. Call it once: the list shows later changes by itself. */
	override render(): this {
		clearTimeout(this.#renderTimer);
		const { delayedRender } = this.options;
		if (delayedRender) {
			this.#renderTimer = setTimeout(() => this.requestRender(), delayedRender);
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
			renderWithNew(() => {
				const isDone = this.onRender(this.rendered) !== false;
				if (isDone) this.rendered = true;
			});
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

	/** Places the headers of the groups after a new layout. */
	renderGroups(): void {
		this.#headers.render();
	}

	/** Shows on a row element the item that its `index` names. With -1 it shows nothing. */
	updateContent(item: Placeholder<Row>, immediate = false): void {
		const model = item.view?.model;
		this.#pool.bind(item, immediate);
		if (item.view?.model === model) return;
		if (item === this.activeItem) unmark(this);
		moveFocusToRow(this, item);
	}

	/**
	 * Shows the items from `start` up to `end`, without the latter, and prepares those around
	 * them.
	 */
	updateRangeContents(start: number, end: number, force = false): void {
		this.#pool.show({ from: start, to: end }, force);
		this.#headers.show();
	}

	/** Updates all row elements, the visible ones first. */
	updateAllContents(): void {
		if (!this.rendered) return;
		this.#pool.showAll(this.#getRange());
		this.renderGroups();
	}

	/** Measures the list and computes all positions again. */
	resizeContainer(): this {
		this.measureList();
		if (this.rendered) this.#layOut();
		return this;
	}

	/** Measures the list and updates all rows in the next frame. */
	refresh(): this {
		this.requestAnimationFrame(() => this.inFrame(() => this.#showContents()));
		return this;
	}

	/** Keeps fingers from scrolling the list until `resume`. */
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

	/**
	 * Shows another collection. An array of models becomes a collection of the same class as the one
	 * that the list has shown until now.
	 */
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

	/** Replaces the content of the list while it is empty. */
	setEmptyText(text: Content): void {
		this.options.emptyText = text;
		this.#empty.fill(text);
	}

	/** Changes the number of columns, and keeps the first visible item in its place. */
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
			// This answer belongs to earlier items, and another request can be running by now.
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

	/** Raises "scroll:start" once for a scroll, however long that takes. */
	triggerScrollStart(): void {
		const restedAt = this.#lastScrollMs + SCROLL_START_MS;
		this.#lastScrollMs = performance.now();
		if (this.#lastScrollMs > restedAt) this.trigger("scroll:start");
	}

	onScroll(): void {
		if (!this.isDestroyed()) followScroll(this);
	}

	/** Updates the list after a scroll event, in an animation frame. */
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
	 * Updates the rows at once after the program has scrolled the list, since the scroll event
	 * comes only in the next frame. Does nothing while the web view pulls the list beyond its
	 * beginning, or while the list is hidden and has no offsets.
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

	/** Only changes the rows that need it, because a page of items can come while the list scrolls. */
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

	/** The new order can change the sizes and the groups. */
	onSort(): void {
		this.#showContents();
	}

	/** Scrolls to the beginning, unless the visible items are still there. */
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
		clearTimeout(this.#renderTimer);
		this.#addLater.cancel();
		this.#removeLater.cancel();
		this.#prepareRowsLater.cancel();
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

	/** The element that shows an item when it is visible. */
	getItemAtIndex(index: number): Placeholder<Row> | undefined {
		return this.items[this.wrapIndex(index)];
	}

	wrapIndex(index: number): number {
		return index < 0 ? index : index % this.#pool.size;
	}

	/** The translation that moves a row element to the place of an item. */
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
	 * The index of the first item in the first visible row, and that of the last item in the row
	 * after the visible ones. `startIndex` is -1 when the last row is the first visible one.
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

	/** Computes the places of all items. A hidden list keeps the places that it has. */
	calculateRowPosition(): void {
		const { listWidth, listHeight } = this;
		if (listWidth && listHeight) Object.assign(this, layOutItems(this));
	}

	/** Measures the list. A hidden list keeps its sizes. */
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

	/**
	 * The offset in the content at which the visible part begins. Less than 0 when the header is
	 * visible.
	 */
	getViewStart(): number {
		const scrolled = Math.abs(this.isVertical() ? this.y : this.x);
		return scrolled - this.#getHeaderShift();
	}

	/** The height of the visible part, or its width in a horizontal list. */
	getViewSize(): number {
		return this.isVertical() ? this.listHeight : this.listWidth;
	}

	/** The width of the list, or its height when it is horizontal. */
	getBreadth(): number {
		return this.isVertical() ? this.listWidth : this.listHeight;
	}

	/**
	 * Whether the last scroll went further than the visible part. Then no rows are prepared around
	 * the visible ones: they would be gone before the customer sees them.
	 */
	isJumping(): boolean {
		return Math.abs(this.travel) > this.getViewSize();
	}

	/** Runs work that can change elements at once, because it is called in an animation frame. */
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

	/**
	 * Reads the scroll offsets when the list has become shorter. The browser has scrolled back by
	 * then, but its event comes a frame later.
	 */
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

	/** Updates the rows after the list has scrolled from these offsets. */
	#showFrom(x: number, y: number): void {
		this.travel = x - this.x + y - this.y || this.travel;
		if (this.isJumping()) this.#prepareRowsLater();
		this.#showView();
	}

	/** Updates the visible rows. */
	#showView(): void {
		if (this.isDestroyed()) return;
		const { from, to } = this.#getRange();
		this.inFrame(() => this.updateRangeContents(from, to));
	}

	/**
	 * Loads more when the items don't fill the list: it couldn't be scrolled, so nothing else
	 * would load them.
	 */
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

	/** The difference between the real size of the header view and the one that the layout assumed. */
	#getHeaderShift(): number {
		if (!this.headerSize) return 0;
		return Math.abs(this.headerSize - (this.options.headerSize ?? 0));
	}

	/** Adds the header and the footer view, which belong to the caller. */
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
	 * The list gets larger when a keyboard closes, a tab opens or a header folds. All positions
	 * are computed again only when the width has changed, or the height of a horizontal list.
	 */
	#followSizes(): void {
		const breadth = this.getBreadth();
		this.measureList();
		this.headerSize = 0;
		this.measureHeader();
		// A list can scroll while its tab is hidden, and then its scroll event had no offsets.
		this.catchUp();
		if (this.getBreadth() !== breadth) {
			this.refresh();
			return;
		}
		this.inFrame(() => this.#pool.fit());
		this.#showView();
	}

	/** Some web views scroll with momentum only after the class was removed and added again. */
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
