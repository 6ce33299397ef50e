import type { Model } from "modelbase";
import { FormView, type FormViewOptions, isShown } from "paneworks";
import { readFaults } from "../records/faults";
import type { Failure } from "../requests/failures";
import { openPrivacyPolicy } from "./PrivacyCheck";
import { toggleActive } from "./toggleActive";
import "./CoreFormView.css";
import "./pageForm.css";

export interface CoreFormViewOptions extends FormViewOptions {
	/** Whether the form is the whole content of its page or dialog. True by default. */
	fillsPage?: boolean;
}

/**
 * The base of the shop's forms. Fields that the shop refuses are marked like those that fail
 * the record's own check. Every edit raises "form-edit" and activates the button of
 * `save_button()`; the button and the Enter key raise "save". The field in use stays above the
 * keyboard, and a button of `privacyText` opens the privacy policy.
 */
export default class CoreFormView<
	Options extends CoreFormViewOptions = CoreFormViewOptions,
> extends FormView<Options> {
	constructor(options?: Options) {
		super(options);
		this.debounce("onSaveClick");
		this.debounce("onPrivacyButtonClick");
		this.addEvents({ "click .js-privacy-button": "onPrivacyButtonClick" });
		if (this.model) this.listenTo(this.model, "error", this.onServerError);
	}

	override defaults(): CoreFormViewOptions {
		return { ...super.defaults(), scrollPan: env.SCROLL_PAN, fillsPage: true };
	}

	override className(): string {
		const name = super.className();
		return this.options.fillsPage ? `${name} page-form` : name;
	}

	override addClass(): string {
		return "core-form-view";
	}

	/** Makes the button look active or inactive. */
	toggleSaveButton(isActive = true): void {
		toggleActive(this.$(".js-save"), isActive);
	}

	override onSubmit(_values: object): void {
		if (this.$(".js-save").length > 0) this.onSaveClick();
	}

	onSaveClick(): void {
		this.trigger("save");
	}

	onPrivacyButtonClick(): void {
		openPrivacyPolicy(this.getState());
	}

	/** Doesn't scroll to a radio button, since it opens no keyboard. */
	override onFocus(event: JQuery.TriggeredEvent): void {
		if (event.target.type !== "radio") super.onFocus(event);
	}

	override onInputChange(event: { target: Element }): void {
		super.onInputChange(event);
		this.trigger("form-edit");
		this.toggleSaveButton();
	}

	/** Scrolls to the uppermost marked field, which needn't be the first that the record checks. */
	override scrollToFirstInvalidField(name?: string): void {
		super.scrollToFirstInvalidField(this.#findMarked()?.dataset.field ?? name);
	}

	/**
	 * Marks the fields that the shop has refused, and scrolls to the first. The page calls this
	 * when it sends another record than the form's own.
	 */
	onServerError(_record: Model | undefined, failure: Failure): void {
		const faults = readFaults(failure);
		for (const { field, message } of faults)
			this.invalidateField(field, message);
		const first = this.#findMarked();
		if (faults.length > 0 && first) this.scrollToInvalidField(first);
	}

	#findMarked(): HTMLElement | undefined {
		const marked = this.$("[data-field].ui-form-invalid").get();
		return marked.find(isShown);
	}
}
