import { setContent } from "../utils/html";
import "./ListView.css";
import type { default as ListItemView, ModelOf } from "./ListItemView";
import ListContents from "./list/ListContents";
import type { ListViewOptions } from "./list/options";

const RELAYOUT_MS = 100;

/**
 * Shows a collection as rows in a scrolling element, however long it is, with a
 * fixed number of row elements. A subclass gives the row views and their sizes, and
 * answers to taps, to the end of the list and to a pull by the hooks
 * `onSelectItem`, `onLoadMore` and `onRefresh`. Every event of a row is raised on
 * the list again. There is one to start from in `packages/paneworks/demo/list`.
 */
export default class ListView<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends ListContents<Row, Options> {
	#rendering: ReturnType<typeof setTimeout> | undefined;
	readonly #sizes = new ResizeObserver(() => this.#followSizes());

	override className(): string {
		return `ui-list-view ${this.addClass()}`;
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
			this.delegateEvents();
			if (isDone) this.rendered = true;
		});
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return undefined;
		const { el, options } = this;
		this.measureList();
		el.classList.add("overflow-scroll", options.orientation ?? "vertical");
		if (!this.isVertical()) el.style.whiteSpace = "nowrap";
		this.resume();
		this.#buildEmptyBox();
		this.#buildContent();
		el.append(this.emptyBox, this.contentBox);
		this.#addViews();
		if (options.pullToRefresh) el.prepend(this.createIndicator());
		this.#sizes.observe(el);
		this.#startMomentum();
		return undefined;
	}

	/** Changes the columns, and keeps the first visible item where it is. */
	setItemsPerRow(count: number): void {
		if (Number(count) === this.getItemsPerRow()) return;
		setTimeout(() => {
			if (this.isDestroyed()) return;
			const index = this.getStartIndex();
			const oldRow = this.getPositionAtIndex(index)?.row;
			this.options.itemsPerRow = count;
			this.resizeContainer();
			const row = this.getPositionAtIndex(index)?.row;
			if (row !== undefined && oldRow !== undefined) this.#keepRow(oldRow, row);
			this.shareBreadth();
			this.updateAllContents();
		}, RELAYOUT_MS);
	}

	override onDestroy(): void {
		clearTimeout(this.#rendering);
		this.#sizes.disconnect();
		super.onDestroy();
	}

	#buildEmptyBox(): void {
		const { emptyText = "", emptyView } = this.options;
		setContent(this.emptyBox, emptyText);
		this.emptyBox.hidden = true;
		if (emptyView) {
			this.emptyBox.append(emptyView.el);
			emptyView.render();
		}
		if (!this.collection?.fetching) this.sync();
	}

	#buildContent(): void {
		this.contentBox.append(this.groupsBox, this.rowsBox);
		this.layOutContent();
		this.inFrame(() => {
			this.createRows();
			this.renderGroups();
		});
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
		const { listWidth, listHeight } = this;
		this.measureList();
		this.headerSize = 0;
		this.measureHeader();
		const isSame = this.isVertical()
			? this.listWidth === listWidth
			: this.listHeight === listHeight;
		if (isSame) this.showView();
		else this.refresh();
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

	#keepRow(oldRow: number, row: number): void {
		const { itemHeight = 0, itemWidth = 0 } = this.options;
		if (this.isVertical()) {
			this.el.scrollTop = row * itemHeight - (oldRow * itemHeight + this.y);
		} else {
			this.el.scrollLeft = row * itemWidth - (oldRow * itemWidth + this.x);
		}
	}
}

export type { ListRowOptions } from "./list/ListRows";
export type { ListPoint, ListSelection } from "./list/ListTouch";
export type { ListCollection, ListViewOptions } from "./list/options";
