import type BaseView from "../../BaseView";
import ListGroupView from "../ListGroupView";
import type ListView from "../ListView";
import createBox from "./createBox";
import { countUntil, type ListGroup } from "./layOut";

/** Shows the headers of the visible groups and of those near them. */
export default class GroupHeaders {
	readonly box = createBox("listview-groups-container");
	/** The groups with a header at present, and the views of these headers. */
	readonly views = new Map<ListGroup, BaseView>();
	readonly #list: ListView;

	constructor(list: ListView) {
		this.#list = list;
	}

	/** Places the headers after a new layout. */
	render(): void {
		const { groups } = this.#list;
		const held = [...this.views];
		this.views.clear();
		for (const [last, view] of held) {
			const group = groups.find((other) => other.group === last.group);
			if (group && !this.views.has(group)) this.#place(view, group);
			else drop(view);
		}
		this.show();
		for (const view of this.views.values()) view.render();
	}

	/** Uses headers that are no longer visible for the groups that became visible. */
	show(): void {
		const inView = this.#getGroupsInView();
		const missing = inView.filter((group) => !this.views.has(group));
		for (const [last, view] of this.views) {
			const [group] = missing;
			if (!group) return;
			if (inView.includes(last)) continue;
			this.views.delete(last);
			// A header of another class can't be used again, since it can have built its content for one
			// group.
			if (view.constructor !== ListGroupView) {
				drop(view);
				continue;
			}
			const index = this.#list.groups.indexOf(group);
			(view as ListGroupView).setGroup(group.group, index);
			this.#place(view, group);
			missing.shift();
		}
		for (const group of missing) this.#create(group);
	}

	destroy(): void {
		for (const view of this.views.values()) view.destroy();
	}

	/** The groups whose headers are visible, or at most half a screen away. */
	#getGroupsInView(): ListGroup[] {
		const { groups } = this.#list;
		const size = this.#list.getViewSize();
		const begin = this.#list.getViewStart();
		const around = this.#list.isJumping() ? 0 : size / 2;
		const first = countUntil(
			groups,
			(group) => group.offset + group.size > begin - around,
		);
		const last = countUntil(
			groups,
			(group) => group.offset > begin + size + around,
		);
		return groups.slice(first, last);
	}

	#create(group: ListGroup): void {
		const { state, groups } = this.#list;
		const index = groups.indexOf(group);
		const view = this.#list.getListGroupViewWithOptions({
			group: group.group,
			index,
			state,
		});
		this.#place(view, group);
		this.box.append(view.el);
		view.render();
	}

	#place(view: BaseView, group: ListGroup): void {
		const { style } = view.el;
		const isVertical = this.#list.isVertical();
		style.zIndex = "1";
		style.position = "absolute";
		style[isVertical ? "width" : "height"] = "100%";
		style[isVertical ? "height" : "width"] = `${group.size}px`;
		style[isVertical ? "top" : "left"] = `${group.offset}px`;
		this.views.set(group, view);
	}
}

/** Removes the element at once. Destroying the view alone would remove it a frame later. */
function drop(view: BaseView): void {
	view.el.remove();
	view.destroy();
}
