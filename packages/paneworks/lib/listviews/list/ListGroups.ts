import type BaseView from "../../BaseView";
import type State from "../../utils/State";
import ListGroupView from "../ListGroupView";
import ListRows, { createBox } from "./ListRows";
import { countUpTo, type ListGroup } from "./layOut";
import type { ListViewOptions } from "./options";

/** Shows the headers of the groups around the view, stacked where their groups begin. */
export default class ListGroups<
	Options extends ListViewOptions = ListViewOptions,
> extends ListRows<Options> {
	/** The headers shown, each with its view. */
	groupViews = new Map<ListGroup, BaseView>();
	/** Holds all that scrolls between the header and the footer view. */
	readonly contentBox = createBox("listview-container");
	readonly groupsBox = createBox("listview-groups-container");

	getListGroupViewWithOptions(options: {
		group: unknown;
		index: number;
		state: State | null | undefined;
	}): BaseView {
		return new ListGroupView({ ...options, parentList: this });
	}

	/** Measures the list and lays it out anew. */
	resizeContainer(): this {
		this.measureList();
		if (this.rendered) this.layOutContent();
		return this;
	}

	/** Binds all row elements again: those in view to what is there now. */
	updateAllContents(): void {
		if (!this.rendered) return;
		const { startIndex, endIndex } = this.getStartEndIndex();
		this.pointAt(startIndex, endIndex);
		for (const item of this.items) this.updateContent(item);
		this.renderGroups();
	}

	override updateRangeContents(
		start: number,
		end: number,
		force = false,
	): void {
		super.updateRangeContents(start, end, force);
		const groups = this.#getGroupsInView();
		const isShown = groups.every((group) => this.groupViews.has(group));
		if (!isShown || groups.length < this.groupViews.size) {
			this.#showGroups(groups);
		}
	}

	renderGroups(): void {
		this.#showGroups(this.#getGroupsInView());
		for (const view of this.groupViews.values()) view.render();
	}

	protected layOutContent(): void {
		this.calculateRowPosition();
		const length = `${this.containerSize}px`;
		const [width, height] = this.isVertical()
			? ["100%", length]
			: [length, "100%"];
		for (const box of [this.contentBox, this.groupsBox, this.rowsBox]) {
			Object.assign(box.style, { width, height });
		}
	}

	override onDestroy(): void {
		for (const view of this.groupViews.values()) view.destroy();
		super.onDestroy();
	}

	/** The headers in view, and those up to half a view before and after it. */
	#getGroupsInView(): ListGroup[] {
		const isVertical = this.isVertical();
		const size = isVertical ? this.listHeight : this.listWidth;
		const around = this.isJumping ? 0 : size / 2;
		const scrolled = Math.abs(isVertical ? this.y : this.x);
		const begin = scrolled - this.getHeaderShift();
		const first = countUpTo(this.groups, endOf, begin - around);
		const last = countUpTo(
			this.groups,
			({ offset }) => offset,
			begin + size + around,
		);
		return this.groups.slice(first, last);
	}

	#showGroups(groups: ListGroup[]): void {
		const views = new Map<ListGroup, BaseView>();
		for (const group of groups) views.set(group, this.#takeGroupView(group));
		for (const view of this.groupViews.values()) {
			view.el.remove();
			view.destroy();
		}
		this.groupViews = views;
		const isVertical = this.isVertical();
		let end = 0;
		for (const [{ offset, size }, { el }] of views) {
			el.style[isVertical ? "height" : "width"] = `${size}px`;
			el.style[isVertical ? "marginTop" : "marginLeft"] = `${offset - end}px`;
			end = offset + size;
		}
		this.groupsBox.append(...[...views.values()].map(({ el }) => el));
	}

	/** The view held for the group's value, or a new one. */
	#takeGroupView(group: ListGroup): BaseView {
		for (const [held, view] of this.groupViews) {
			if (held.group !== group.group) continue;
			this.groupViews.delete(held);
			return view;
		}
		const view = this.getListGroupViewWithOptions({
			group: group.group,
			index: this.groups.indexOf(group),
			state: this.state,
		});
		const { style } = view.el;
		style.zIndex = "1";
		if (this.isVertical()) style.width = "100%";
		else Object.assign(style, { height: "100%", display: "inline-block" });
		view.render();
		return view;
	}
}

function endOf({ offset, size }: ListGroup): number {
	return offset + size;
}
