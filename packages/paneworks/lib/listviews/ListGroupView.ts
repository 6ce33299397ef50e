import ListedView, { type ListedViewOptions } from "./list/ListedView";
import "./ListGroupView.css";

export interface ListGroupViewOptions extends ListedViewOptions {
	/** The value that the items of the group have in common. */
	group?: unknown;
	/** The position of the group. */
	index?: number;
}

/** The header of a group. The list sets its size and place. */
export default class ListGroupView<
	Options extends ListGroupViewOptions = ListGroupViewOptions,
> extends ListedView<Options> {
	readonly #title = new Text();

	constructor(options?: Options) {
		super(options);
		this.setGroup(this.options.group, this.options.index);
	}

	override addClass(): string {
		return "ui-list-group";
	}

	/** Shows another group. */
	setGroup(group: unknown, index?: number): void {
		const { classList } = this.el;
		classList.remove(`group-${this.options.index}`);
		if (typeof index === "number") classList.add(`group-${index}`);
		this.options.group = group;
		this.options.index = index;
		this.#title.data = String(group);
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		const title = document.createElement("span");
		title.append(this.#title);
		this.el.append(title);
		return this;
	}
}
