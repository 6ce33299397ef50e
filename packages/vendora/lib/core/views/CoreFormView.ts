import type { Model } from "modelbase";
import { FormView, type FormViewOptions } from "paneworks";
import { readFaults } from "../records/faults";
import type { Failure } from "../requests/failures";

/** The base of the shop's forms. */
export default class CoreFormView<
	Options extends FormViewOptions = FormViewOptions,
> extends FormView<Options> {
	constructor(options?: Options) {
		super(options);
		if (this.model) this.listenTo(this.model, "error", this.onServerError);
	}

	override addClass(): string {
		return "core-form-view";
	}

	/** A choice brings no keyboard, so it stays where the customer tapped it. */
	override onFocus(event: JQuery.TriggeredEvent): void {
		if (event.target.type !== "radio") super.onFocus(event);
	}

	/** Marks the fields that the shop turned down. */
	onServerError(_record: Model, failure: Failure): void {
		for (const { field, message } of readFaults(failure))
			this.invalidateField(field, message);
	}
}
