import {
	type BaseViewOptions,
	type FormView,
	html,
	setContent,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { toBoolean } from "../../core/helpers/toBoolean";
import { isMissing } from "../../core/records/faults";
import CoreView from "../../core/views/CoreView";
import RadioButtonsField from "../../core/views/widgets/RadioButtonsField";
import type { BrandConsents } from "../UserPrivacy";
import "./DataTreatmentView.css";

interface DataTreatmentViewOptions extends BaseViewOptions {
	/** The names of the two questions in the form around them. */
	profilingField: string;
	newsletterField: string;
	/** The form that marks faults on the questions. An answer removes the mark. */
	parent?: FormView | null;
	brand?: string;
	generalDescription?: string;
	profilingDescription?: string;
	newsletterDescription?: string;
	/** The answers given before; null leaves a question open. */
	profilingValue?: boolean | null;
	newsletterValue?: boolean | null;
	disabled?: boolean;
	invalid?: boolean;
}

type Question = "profiling" | "newsletter";

/**
 * Two consents for a brand: to messages chosen by the customer's profile, and to messages in
 * general. Raises "profiling-change" and "newsletter-change" with the answer.
 */
export default class DataTreatmentView extends CoreView<DataTreatmentViewOptions> {
	#profiling = this.#ask("profiling");
	#newsletter = this.#ask("newsletter");

	constructor(options: DataTreatmentViewOptions) {
		super(options);
		this.listenTo(this.#profiling, "change", this.onProfilingRadioChange);
		this.listenTo(this.#newsletter, "change", this.onNewsletterRadioChange);
	}

	override defaults(): DataTreatmentViewOptions {
		const { profilingField, newsletterField } = this.options;
		const { brand = l("SIGNUP->BRAND_QZ") } = this.options;
		return {
			...super.defaults(),
			profilingField,
			newsletterField,
			parent: null,
			generalDescription: l("SIGNUP->DATA_TREATMENT_DESCRIPTION", { brand }),
			profilingDescription: l("SIGNUP->DATA_TREATMENT_PROFILING"),
			newsletterDescription: l("SIGNUP->DATA_TREATMENT_NEWSLETTER"),
			profilingValue: null,
			newsletterValue: null,
			disabled: false,
			invalid: false,
		};
	}

	override addClass(): string {
		return "data-treatment";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, html`<p>${this.options.generalDescription}</p>`);
		this.showSubView("profilingRadio", this.#profiling);
		this.showSubView("newsletterRadio", this.#newsletter);
	}

	/** Unlocks the first question. The second one stays locked until the first one is answered. */
	enable(): void {
		this.#profiling.setEnabled(true);
		if (isAnswered(this.#profiling)) this.#newsletter.setEnabled(true);
	}

	/** Locks both questions and removes their answers. */
	disable(): void {
		for (const field of [this.#profiling, this.#newsletter]) {
			if (field.disabled) continue;
			field.setValue(null);
			field.$("input").prop("checked", false);
			field.setEnabled(false);
		}
	}

	onProfilingRadioChange(value: unknown): void {
		this.#clearMark(this.#profiling);
		if (!isAnswered(this.#profiling)) return;
		this.#newsletter.setEnabled(true);
		this.trigger("profiling-change", value);
	}

	onNewsletterRadioChange(value: unknown): void {
		this.#clearMark(this.#newsletter);
		this.trigger("newsletter-change", value);
	}

	/** Leaves out questions that aren't answered. */
	getAnswers(): Omit<BrandConsents, "brandName"> {
		return {
			...(isAnswered(this.#profiling) && {
				profiled: toBoolean(this.#profiling.getValue()),
			}),
			...(isAnswered(this.#newsletter) && {
				newsletter: toBoolean(this.#newsletter.getValue()),
			}),
		};
	}

	/** The answers under the names of the fields. */
	getValues(): Record<string, boolean | null | undefined> {
		const { profilingField, newsletterField } = this.options;
		const { profiled, newsletter } = this.getAnswers();
		return { [profilingField]: profiled, [newsletterField]: newsletter };
	}

	#ask(question: Question): RadioButtonsField {
		const { disabled, invalid } = this.options;
		const value = this.options[`${question}Value`];
		return new RadioButtonsField({
			field: this.options[`${question}Field`],
			label: this.options[`${question}Description`],
			radioButtonClass: `${question}-radio-button`,
			radioButtons: [
				{ value: 1, label: l("SIGNUP->DATA_TREATMENT_YES") },
				{ value: 0, label: l("SIGNUP->DATA_TREATMENT_NO") },
			],
			selectedValue: isMissing(value) ? null : Number(toBoolean(value)),
			disabled,
			invalid,
		});
	}

	#clearMark(field: RadioButtonsField): void {
		const [radio] = field.$("input");
		if (radio) this.options.parent?.onInputChange({ target: radio });
	}
}

function isAnswered(field: RadioButtonsField): boolean {
	return (field.getValue() ?? "") !== "";
}
