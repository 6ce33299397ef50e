import BaseView, { type BaseViewOptions } from "../BaseView";

export interface ChoiceFieldOptions extends BaseViewOptions {
	disabled?: boolean;
	/** Whether there is a place for the message of a failed validation. */
	invalid?: boolean | null;
	addClass?: string | null;
}

/** The base of fields that are tapped and not typed in. */
export default class ChoiceField<
	Options extends ChoiceFieldOptions = ChoiceFieldOptions,
> extends BaseView<Options> {
	disabled = false;

	constructor(options?: Options) {
		super(options);
		this.$el.addClass(this.options.addClass ?? "");
		this.setEnabled(!this.options.disabled);
	}

	setEnabled(enabled: boolean): void {
		this.disabled = !enabled;
		this.$el.toggleClass("disabled", this.disabled);
		this.applyDisabled();
	}

	/** Called again after the first render, which creates the inputs. */
	protected applyDisabled(): void {
		for (const input of this.el.querySelectorAll("input")) {
			input.disabled = this.disabled;
		}
	}
}
