import { FormView, type FormViewOptions } from "paneworks";

/** The base of the shop's forms. */
export default class CoreFormView<
	Options extends FormViewOptions = FormViewOptions,
> extends FormView<Options> {
	override addClass(): string {
		return "core-form-view";
	}

	/** A choice brings no keyboard, so it stays where the customer tapped it. */
	override onFocus(event: JQuery.TriggeredEvent): void {
		if (event.target.type !== "radio") super.onFocus(event);
	}
}
