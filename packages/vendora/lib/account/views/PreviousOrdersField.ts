/*
 * Shows a title, a note and one optional text field, with texts and field name that come from the
 * options or their defaults.
 */
import { type BaseViewOptions, html, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreView from "../../core/views/CoreView";
import { markOptional } from "./signUpFields";

interface PreviousOrdersFieldOptions extends BaseViewOptions {
	title?: string;
	description?: string;
	previousOrderLabel?: string;
	field?: string;
	invalid?: boolean;
}

/** Asks for the number of an order that was placed as a guest, to add it to the new account. */
export default class PreviousOrdersField extends CoreView<PreviousOrdersFieldOptions> {
	/**
	 * Made once, from the options as they are when the view is created. The numeric input mode
	 * only suggests a keypad with digits: letters can still be entered, so the value need not be a
	 * number.
	 */
	#order = new TextField({
		field: this.options.field ?? "",
		label: markOptional(this.options.previousOrderLabel ?? ""),
		inputmode: "numeric",
		autocomplete: "off",
		invalid: this.options.invalid,
	});

	override defaults(): PreviousOrdersFieldOptions {
		return {
			...super.defaults(),
			title: l("SIGNUP->PREVIOUS_ORDERS_TITLE"),
			description: l("SIGNUP->PREVIOUS_ORDERS_DESCRIPTION"),
			previousOrderLabel: l("SIGNUP->PREVIOUS_ORDERS_LABEL"),
			field: "previousOrder",
			invalid: true,
		};
	}

	override addClass(): string {
		return "previous-orders-field";
	}

	/** Not every language has a title here. */
	override onRender(rendered: boolean): void {
		// A later render must leave the content alone, since the typed number is in it.
		if (rendered) return;
		const { title, description } = this.options;
		setContent(
			this.el,
			html`
${title && html`<h2 class="heading">${title}</h2>`}
<p class="note">${description}</p>`,
		);
		this.showSubView("order", this.#order);
	}
}
