import type { Emitter } from "modelbase";
import BaseView, { type BaseViewOptions } from "../../BaseView";

/** The members of a list that its views use. */
export interface ParentList extends Emitter {
	/** Whether the list runs in an animation frame. */
	isInFrame: boolean;
	/** Switches scrolling by finger off, and `resume` switches it on. */
	pause(): unknown;
	resume(): unknown;
}

export interface ListedViewOptions extends BaseViewOptions {
	parentList?: ParentList;
}

/** The base of rows and group headers. */
export default class ListedView<
	Options extends ListedViewOptions = ListedViewOptions,
> extends BaseView<Options> {
	/** The list that the view belongs to. */
	parent: ParentList | undefined;

	constructor(options?: Options) {
		super(options);
		this.parent = this.options.parentList;
	}

	/**
	 * Renders at once when the list is in an animation frame. Otherwise the view would show its
	 * earlier record in the new place for one frame.
	 */
	override render(): this {
		if (!this.parent?.isInFrame) return super.render();
		this.renderNow();
		return this;
	}
}
