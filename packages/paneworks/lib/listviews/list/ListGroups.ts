import type BaseView from "../../BaseView";
import type State from "../../utils/State";
import ListGroupView from "../ListGroupView";
import type { default as ListItemView, ModelOf } from "../ListItemView";
import ListRows, { createBox } from "./ListRows";
import { countUpTo, type ListGroup } from "./layOut";
import type { ListViewOptions } from "./options";

/** Shows the headers of the groups around the view, stacked where their groups begin. */
export default class ListGroups<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends ListRows<Row, Options> {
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
		this.#showGroups();
	}

	/** Brings the headers where the last layout has them. */
	renderGroups(): void {
		const held = [...this.groupViews];
		this.groupViews.clear();
		for (const [last, view] of held) {
			const group = this.groups.find((other) => other.group === last.group);
			if (group && !this.groupViews.has(group)) this.#place(view, group);
			else this.#drop(view);
		}
		this.#showGroups();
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
		const around = this.isJumping() ? 0 : size / 2;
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

	/** Headers that went out of view show the groups that came into it. */
	#showGroups(): void {
		const inView = this.#getGroupsInView();
		const missing = inView.filter((group) => !this.groupViews.has(group));
		for (const [last, view] of this.groupViews) {
			if (!missing.length) return;
			if (inView.includes(last)) continue;
			this.groupViews.delete(last);
			const group = missing[0] as ListGroup;
			// A header of a subclass may have built what it shows once and for all.
			if (view.constructor !== ListGroupView) {
				this.#drop(view);
				continue;
			}
			(view as ListGroupView).setGroup(group.group, this.groups.indexOf(group));
			this.#place(view, group);
			missing.shift();
		}
		for (const group of missing) this.#createGroupView(group);
	}

	#createGroupView(group: ListGroup): void {
		const view = this.getListGroupViewWithOptions({
			group: group.group,
			index: this.groups.indexOf(group),
			state: this.state,
		});
		this.#place(view, group);
		this.groupsBox.append(view.el);
		view.render();
	}

	/** Its element would be seen for a frame if it waited to be removed. */
	#drop(view: BaseView): void {
		view.el.remove();
		view.destroy();
	}

	#place(view: BaseView, group: ListGroup): void {
		const { style } = view.el;
		const isVertical = this.isVertical();
		style.zIndex = "1";
		style.position = "absolute";
		style[isVertical ? "width" : "height"] = "100%";
		style[isVertical ? "height" : "width"] = `${group.size}px`;
		style[isVertical ? "top" : "left"] = `${group.offset}px`;
		this.groupViews.set(group, view);
	}
}

function endOf({ offset, size }: ListGroup): number {
	return offset + size;
}
