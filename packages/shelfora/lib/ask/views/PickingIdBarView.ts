/*
 * Shows the customer's number on the left of a bar, in one element that is created once and
 * rewritten whenever the model changes.
 */
import { html, setContent } from "paneworks";
import { CoreBarView, type CoreBarViewOptions } from "vendora";
import { l } from "../../core/texts";
import type PickingId from "../../visit/PickingId";
import "./PickingIdBarView.css";

interface PickingIdBarOptions extends Omit<CoreBarViewOptions, "model"> {
	model?: PickingId;
}

/** A bar with the customer's number. The style sheet hides the number where the strip shows it. */
export default class PickingIdBarView extends CoreBarView<PickingIdBarOptions> {
	declare model: PickingId | undefined;
	readonly #number = document.createElement("div");

	constructor(options: PickingIdBarOptions) {
		// `back` comes after the spread, so a caller can't turn it on.
		super({ ...options, back: false });
		// The element can be set only now, because private fields don't exist until `super` has
		// returned.
		this.options.left = this.#number;
		this.#number.className = "picking-id";
		this.#showNumber();
		// The method is passed unbound, so it relies on `listenTo` calling it with this view as
		// `this`; otherwise the access to `#number` would throw.
		if (this.model) this.listenTo(this.model, "change", this.#showNumber);
	}

	override addClass(): string {
		return `${super.addClass()} picking-id-bar`;
	}

	#showNumber(): void {
		const label = l("WIDJET-MONITOR->PICKING_ID_LABEL");
		const number = this.model?.get("pickingId");
		setContent(
			this.#number,
			number ? html`<span>${label}</span> <b>${number}</b>` : "",
		);
	}
}
