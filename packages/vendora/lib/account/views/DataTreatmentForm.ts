/*
 * Joins a checkbox for the privacy policy with two consent questions that are locked while the box
 * isn't ticked. A change of the box enables or disables the questions; on submit, the state of the
 * box and the answers given so far leave together in one event. Saving them is up to the listener.
 */
import {
	type FieldValues,
	type FormViewOptions,
	html,
	setContent,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { toBoolean } from "../../core/helpers/toBoolean";
import CoreFormView from "../../core/views/CoreFormView";
import PrivacyCheck, { privacyText } from "../../core/views/PrivacyCheck";
import DataTreatmentView from "./DataTreatmentView";

interface DataTreatmentFormOptions extends FormViewOptions {
	description?: string;
	saveButtonLabel?: string;
	privacyPolicyLabel?: string;
	privacyPolicyButtonLabel?: string;
}

/**
 * The two consents for the app's own brand. They can be answered once the box for the privacy
 * policy is ticked. Raises "submit" (values).
 */
export default class DataTreatmentForm extends CoreFormView<DataTreatmentFormOptions> {
	#privacy = new PrivacyCheck({
		label: privacyText(
			this.options.privacyPolicyLabel,
			this.options.privacyPolicyButtonLabel,
		),
	});
	/**
	 * The questions start locked because the box starts unticked. As `parent`, this form is told
	 * when an answer should remove a fault mark.
	 */
	#consents = new DataTreatmentView({
		parent: this,
		profilingField: "profiled",
		newsletterField: "newsletter",
		disabled: true,
		invalid: true,
	});

	constructor(options?: DataTreatmentFormOptions) {
		super(options);
		this.debounce("onSubmit");
		this.listenTo(this.#privacy, "change", this.onFlagPrivacyChange);
	}

	override defaults(): DataTreatmentFormOptions {
		return {
			...super.defaults(),
			description: l("USERS->DATA_TREATMENT_DESCRIPTION"),
			saveButtonLabel: l("USERS->DATA_TREATMENT_SAVE_BUTTON"),
			privacyPolicyLabel: l("USERS->PRIVACY_POLICY"),
			privacyPolicyButtonLabel: l("USERS->PRIVACY_POLICY_BUTTON"),
		};
	}

	override addClass(): string {
		return "data-treatment-form";
	}

	override onRender(rendered: boolean): void {
		// Later renders leave the content alone, so the fields aren't built twice.
		if (rendered) return;
		const { description, saveButtonLabel } = this.options;
		setContent(
			this.el,
			html`
<p class="note">${description}</p>
<div class="js-fields"></div>
<button class="important-button block-button">${saveButtonLabel}</button>`,
		);
		this.showSubView("privacy", this.#privacy, ".js-fields");
		this.showSubView("consents", this.#consents, ".js-fields");
	}

	onFlagPrivacyChange(value: unknown): void {
		// Locking also removes the answers: after a "yes" and an unticked box, the form's values
		// are just { privacy: false }.
		if (toBoolean(value)) this.#consents.enable();
		else this.#consents.disable();
	}

	/**
	 * Takes only the box from the base form. The answers come from the consents view, which leaves
	 * out open questions: a ticked box and a "yes" to the first question give { privacy: true,
	 * profiled: true }, so a listener can tell "no" from "not answered".
	 */
	override getFieldsValue(): FieldValues {
		const { privacy } = super.getFieldsValue();
		return { privacy: toBoolean(privacy), ...this.#consents.getAnswers() };
	}

	override onSubmit(values: FieldValues): void {
		this.trigger("submit", values);
	}
}
