import context from "ambientbox";
import type { EventTable } from "modelbase";
import { html, setContent } from "paneworks";
import CorePage, { type CorePageOptions } from "./CorePage";
import "./RowMenuPage.css";

/**
 * The name of the action, the text of the row, the class of an icon before it, and whether a line
 * separates it from the rows above.
 */
export type MenuRow = [
	action: string,
	text: string,
	icon?: string,
	beginsGroup?: boolean,
];

/** A menu whose rows open pages on top of it. */
export default abstract class RowMenuPage<
	Options extends CorePageOptions = CorePageOptions,
> extends CorePage<Options> {
	override readonly isReady = true;
	/** The row that was tapped last. A second tap on it does nothing until the customer is back. */
	#action: string | undefined;

	constructor(options?: Options) {
		super(options);
		this.el.classList.add("row-menu-page");
		const state = this.getState();
		const viewstack = state?.get("viewstack");
		if (viewstack) this.listenTo(viewstack, "popped", this.onPoppedView);
		if (state) this.listenTo(state, "clearStack", this.onPoppedView);
		// After an error the customer can tap the row again.
		this.listenTo(context.pubsub, "error", this.#forget);
		document.addEventListener("visibilitychange", this.#forget);
	}

	protected abstract getRows(): MenuRow[];

	/** The text of the row can be the title of a page that still has to load its own. */
	protected abstract openRow(action: string, text: string): void;

	override events(): EventTable {
		return { "click .js-row-menu": "onClickRowMenu" };
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered)
			setContent(this.cache.content, html`${this.getRows().map(writeRow)}`);
		return this;
	}

	/** Lets the customer tap the same row again after coming back to the menu. */
	onPoppedView(): void {
		const viewstack = this.getState()?.get("viewstack");
		if (viewstack?.getViewActive() === this) this.#forget();
	}

	onClickRowMenu(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		const { dataset, textContent } = event.currentTarget;
		const { action } = dataset;
		if (action === this.#action) return;
		event.stopPropagation();
		this.#action = action;
		this.openRow(action, textContent.trim());
	}

	override onDestroy(): void {
		document.removeEventListener("visibilitychange", this.#forget);
		super.onDestroy();
	}

	/** Also called when the app comes back to the front, since some rows open another app. */
	#forget = (): void => {
		this.#action = undefined;
	};
}

const writeRow = ([action, text, icon, beginsGroup]: MenuRow) => html`
<button type="button" class="js-row-menu row-menu ${beginsGroup && "group"} js-${action}" data-action="${action}">${icon && html`<i class="${icon}"></i>`}${text}<i class="icon-angle-right"></i></button>`;
