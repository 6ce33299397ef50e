import type { Emitter } from "modelbase";
import BaseView, { type BaseViewOptions } from "../../BaseView";

/** What a view in a list needs of the list. */
export interface ParentList extends Emitter {
	/** True while the list does its work in an animation frame. */
	isInFrame: boolean;
	/** Stops and starts scrolling by finger. */
	pause(): unknown;
	resume(): unknown;
}

export interface ListedViewOptions extends BaseViewOptions {
	parentList?: ParentList;
}

/** A view that a list places. */
export default class ListedView<
	Options extends ListedViewOptions = ListedViewOptions,
> extends BaseView<Options> {
	/** The owning list. */
	parent: ParentList | undefined;

	constructor(options?: Options) {
		super(options);
		this.parent = this.options.parentList;
	}

	/**
	 * In a frame of its list the view renders there and then: a frame later it would
	 * have shown the last record in the new place.
	 */
	override render(): this {
		if (!this.parent?.isInFrame) return super.render();
		this.renderNow();
		return this;
	}
}
