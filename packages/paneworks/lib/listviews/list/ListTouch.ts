import { requestNextAnimationFrame } from "../../utils/requestAnimationFrame";
import type { default as ListItemView, ModelOf } from "../ListItemView";
import type { Placeholder } from "./ListRows";
import ListScroll from "./ListScroll";
import type { ListSettings, ListViewOptions } from "./options";

/** What was tapped: the row view, and the topmost element under the finger. */
export interface ListSelection<Row extends ListItemView = ListItemView> {
	view: Row;
	element: Element;
}

/** A point in the list and on the page. */
export interface ListPoint {
	x: number;
	y: number;
	pageX: number;
	pageY: number;
}

/** A touch that goes further is no tap. */
const TAP_SLOP_PX = 20;

/** Marks the row under the finger, and tells the subclass of a tap on it. */
export default class ListTouch<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends ListScroll<Row, Options> {
	/** The list's place on the page, as the last pointer event found it. */
	offsetX = 0;
	offsetY = 0;
	/** Where the current touch began, and how far the list was scrolled then. */
	touchX = 0;
	touchY = 0;
	touchStartedAtScrollX = 0;
	touchStartedAtScrollY = 0;
	/** The marked row. */
	activeItem: Placeholder<Row> | undefined;
	/** From a selection until its `done`; further taps are ignored. */
	isClicking = false;
	isRefreshing = false;
	readonly #listeners = new AbortController();

	constructor(options: ListSettings<Options>) {
		super(options);
		const { signal } = this.#listeners;
		const { el } = this;
		const listen = <Name extends keyof HTMLElementEventMap>(
			names: Name[],
			handler: (event: HTMLElementEventMap[Name]) => void,
			passive = true,
		) => {
			for (const name of names) {
				el.addEventListener(name, handler, { signal, passive });
			}
		};
		// A listener that may hold the scrolling makes every touch wait for it.
		const holds = this.options.pullToRefresh === true;
		listen(["click"], (event) => this.onClick(event));
		listen(["touchstart", "mousedown"], (event) => this.onTouchStart(event));
		listen(
			["touchmove", "mousemove"],
			(event) => this.onTouchMove(event),
			!holds,
		);
		listen(["touchend", "mouseup"], (event) => this.onTouchEnd(event));
		listen(["touchcancel"], (event) => this.onTouchCancel(event));
		listen(["keydown"], (event) => this.onKeyDown(event), false);
	}

	/** Answers a tap on a row, and calls `done` when the next one may come. */
	onSelectItem?(selection: ListSelection<Row>, done: () => void): void;

	normalizeEvent(event: MouseEvent | TouchEvent): ListPoint {
		const { left = 0, top = 0 } = this.$el.offset() ?? {};
		this.offsetX = left;
		this.offsetY = top;
		const point = "changedTouches" in event ? event.changedTouches[0] : event;
		const { pageX = 0, pageY = 0 } = point ?? {};
		return { x: pageX - left, y: pageY - top, pageX, pageY };
	}

	/** The row element at a point of the content. */
	getItemFromXY(x: number, y: number): Placeholder<Row> | undefined {
		return this.getItemAtIndex(this.getIndexFromXY(x, y));
	}

	onTouchStart(event: MouseEvent | TouchEvent): void {
		const { x, y } = this.normalizeEvent(event);
		this.touchX = x;
		this.touchY = y;
		this.touchStartedAtScrollX = this.x;
		this.touchStartedAtScrollY = this.y;
		// The end of the last touch may have gone to an element that is no more.
		this.#unmark((run) => run(0));
		if (!this.onSelectItem) return;
		const item = this.getItemFromXY(x - this.x, y - this.y);
		if (!item?.view) return;
		this.activeItem = item;
		this.requestAnimationFrame(() => {
			if (this.activeItem === item) this.#mark(item, true);
		});
	}

	onTouchMove(event: MouseEvent | TouchEvent): void {
		if (!this.activeItem) return;
		const { x, y } = this.normalizeEvent(event);
		const distance = Math.max(
			Math.abs(x - this.touchX),
			Math.abs(y - this.touchY),
		);
		if (distance > TAP_SLOP_PX) this.#unmark(requestAnimationFrame);
	}

	onTouchEnd(_event: MouseEvent | TouchEvent): void {
		this.#unmark(requestNextAnimationFrame);
	}

	onTouchCancel(event: TouchEvent): void {
		this.onTouchEnd(event);
	}

	onClick(event: MouseEvent): void {
		if (this.isClicking || this.isRefreshing || !this.onSelectItem) return;
		const { item, element } = this.#getClicked(event);
		if (!item?.view || !element) return;
		this.isClicking = true;
		this.onSelectItem({ view: item.view, element }, () => {
			this.isClicking = false;
		});
	}

	/** Enter taps the focused row, the arrows go to the rows beside it. */
	onKeyDown(event: KeyboardEvent): void {
		const item = this.items.find(({ el }) => el === event.target);
		if (!item) return;
		const [before, after] = this.isVertical()
			? ["ArrowUp", "ArrowDown"]
			: ["ArrowLeft", "ArrowRight"];
		const step = this.getItemsPerRow();
		if (event.key === "Enter" || event.key === " ") item.el.click();
		else if (event.key === before) this.#focus(item.index - step);
		else if (event.key === after) this.#focus(item.index + step);
		else return;
		event.preventDefault();
	}

	/** An element that gets another item loses the mark of the last one. */
	override updateContent(item: Placeholder<Row>, immediate?: boolean): void {
		const isMarked = item === this.activeItem;
		const model = item.view?.model;
		super.updateContent(item, immediate);
		if (isMarked && item.view?.model !== model) this.#unmark((run) => run(0));
	}

	protected override createRows(): void {
		super.createRows();
		if (!this.onSelectItem) return;
		for (const { el } of this.items) el.tabIndex = 0;
	}

	override onDestroy(): void {
		this.#listeners.abort();
		super.onDestroy();
	}

	/** A click by a key or a screen reader has no place on the page, only a target. */
	#getClicked(event: MouseEvent): {
		item?: Placeholder<Row>;
		element?: Element;
	} {
		const element = event.target as Element;
		if (event.detail === 0 && element !== this.el) {
			return {
				item: this.items.find(({ el }) => el.contains(element)),
				element,
			};
		}
		const { x, y } = this.normalizeEvent(event);
		return {
			item: this.getItemFromXY(x - this.x, y - this.y),
			element:
				document.elementFromPoint(event.clientX, event.clientY) ?? undefined,
		};
	}

	#focus(index: number): void {
		const item = this.getItemAtIndex(index);
		if (item?.index === index) item.el.focus();
	}

	#mark(item: Placeholder<Row>, isOn: boolean): void {
		const { touchActiveClassName } = this.options;
		if (touchActiveClassName) {
			item.el.classList.toggle(touchActiveClassName, isOn);
		}
	}

	#unmark(wait: (run: (time: number) => void) => unknown): void {
		const item = this.activeItem;
		if (!item) return;
		wait(() => {
			this.#mark(item, false);
			if (this.activeItem === item) this.activeItem = undefined;
		});
	}
}
