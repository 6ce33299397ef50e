import type BaseView from "../../BaseView";
import ListGroupView from "../ListGroupView";
import type ListView from "../ListView";
import createBox from "./createBox";
import { countUntil, type ListGroup } from "./layOut";

/** Shows the headers of the groups around the view, where their groups begin. */
export default class GroupHeaders {
	readonly box = createBox("listview-groups-container");
	/** The headers shown, each with its view. */
	readonly views = new Map<ListGroup, BaseView>();
	readonly #list: ListView;

	constructor(list: ListView) {
		this.#list = list;
	}

	/** Brings the headers where the last layout has them. */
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

	/** Headers that went out of view show the groups that came into it. */
	show(): void {
		const inView = this.#getGroupsInView();
		const missing = inView.filter((group) => !this.views.has(group));
		for (const [last, view] of this.views) {
			const [group] = missing;
			if (!group) return;
			if (inView.includes(last)) continue;
			this.views.delete(last);
			// A header of a subclass may have built what it shows once and for all.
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

	/** The headers in view, and those up to half a view before and after it. */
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

/** Its element would be seen for a frame if it waited to be removed. */
function drop(view: BaseView): void {
	view.el.remove();
	view.destroy();
}
