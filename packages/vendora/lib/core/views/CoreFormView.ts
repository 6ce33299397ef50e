import type { Model } from "modelbase";
import { FormView, type FormViewOptions, isShown } from "paneworks";
import { readFaults } from "../records/faults";
import type { Failure } from "../requests/failures";
import { openPrivacyPolicy } from "./PrivacyCheck";
import { wake } from "./wake";
import "./CoreFormView.css";
import "./pageForm.css";

export interface CoreFormViewOptions extends FormViewOptions {
	/** Whether the form is all that its page or dialog shows. It is unless this is false. */
	fillsPage?: boolean;
}

/**
 * The base of the shop's forms. Fields that the shop turns down are marked like those
 * that fail the record's own check. A form whose template has `saveButton()` raises
 * "form-edit" with every edit, which wakes the button, and "save" by the button or the
 * keyboard's enter. The field in use stays above the keyboard, and a button of
 * `privacyText` opens the privacy policy.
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

	/** Whether the button looks as if it had something to do. */
	wakeSaveButton(isAwake = true): void {
		wake(this.$(".js-save"), isAwake);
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

	/** A choice brings no keyboard, so it stays where the customer tapped it. */
	override onFocus(event: JQuery.TriggeredEvent): void {
		if (event.target.type !== "radio") super.onFocus(event);
	}

	override onInputChange(event: { target: Element }): void {
		super.onInputChange(event);
		this.trigger("form-edit");
		this.wakeSaveButton();
	}

	/** The first as she reads, whatever the record checks first. */
	override scrollToFirstInvalidField(name?: string): void {
		super.scrollToFirstInvalidField(this.#findMarked()?.dataset.field ?? name);
	}

	/**
	 * Shows her the first field that the shop turned down. For a record that isn't the
	 * form's own, its page calls this.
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
