import ListedView, { type ListedViewOptions } from "./list/ListedView";
import "./ListGroupView.css";

export interface ListGroupViewOptions extends ListedViewOptions {
	/** The value that the items of the group share. */
	group?: unknown;
	/** The header's place among the groups. */
	index?: number;
}

/** The header of a run of items. The list sizes and places it. */
export default class ListGroupView<
	Options extends ListGroupViewOptions = ListGroupViewOptions,
> extends ListedView<Options> {
	constructor(options?: Options) {
		super(options);
		const { index } = this.options;
		if (typeof index === "number") this.el.classList.add(`group-${index}`);
	}

	override addClass(): string {
		return "ui-list-group";
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		const title = document.createElement("span");
		title.textContent = String(this.options.group);
		this.el.append(title);
		return this;
	}
}
