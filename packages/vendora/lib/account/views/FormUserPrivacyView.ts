/*
 * Builds one unfolding row for each brand in the record's currentProfiling list, with a sub-view
 * in each row for the profiling and newsletter answers. Rendering, creating the sub-views and
 * reading the answers back each go through the same filtered list, and are matched by index alone.
 * So the list must hold the same brands in the same order when it is rendered and when it is read.
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { type FieldValues, type FormViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreFormView from "../../core/views/CoreFormView";
import { toggleAccordion } from "../../core/views/toggleAccordion";
import type UserPrivacy from "../UserPrivacy";
import DataTreatmentView from "./DataTreatmentView";
import form_user_privacy from "./form_user_privacy";
import "./FormUserPrivacyView.css";

interface FormUserPrivacyViewOptions extends FormViewOptions {
	model: UserPrivacy;
	privacyPolicyLabel?: string;
	privacyPolicyButtonLabel?: string;
	disabled?: boolean;
	invalid?: boolean;
}

/** The two consents for each brand of the group, in rows that unfold. */
export default class FormUserPrivacyView extends CoreFormView<FormUserPrivacyViewOptions> {
	/** The questions for each brand, in the order of the record. */
	#consents: DataTreatmentView[] = [];

	constructor(options: FormUserPrivacyViewOptions) {
		super(options);
		this.debounce("onPrivacyHelpClick");
	}

	override defaults(): FormUserPrivacyViewOptions {
		const { model } = this.options;
		return {
			...super.defaults(),
			model,
			privacyPolicyLabel: l("USER_PRIVACY->PRIVACY_POLICY"),
			privacyPolicyButtonLabel: l("USER_PRIVACY->PRIVACY_POLICY_BUTTON"),
			disabled: false,
			invalid: false,
		};
	}

	override addClass(): string {
		return "user-privacy-form";
	}

	override events(): EventTable {
		return {
			"click .js-brand": "onAccordionClick",
			"click .js-help": "onPrivacyHelpClick",
		};
	}

	override onRender(rendered: boolean): void {
		// Only the first render builds the content. Building it again would make new sub-views
		// from the record, and answers not yet saved would be lost.
		if (rendered) return;
		const { model, privacyPolicyLabel, privacyPolicyButtonLabel } =
			this.options;
		const brands = this.#getBrands().map(({ brandName }) =>
			model.getBrandName(brandName),
		);
		const texts = { privacyPolicyLabel, privacyPolicyButtonLabel };
		setContent(this.el, form_user_privacy({ brands, ...texts }));
		// The rows must be in the element first, because each sub-view goes into its own place
		// there, such as .js-consents-0 for the first brand.
		this.renderPrivacySettings(brands);
	}

	renderPrivacySettings(brands: string[]): void {
		const { disabled, invalid } = this.options;
		this.#consents = this.#getBrands().map((consents, index) => {
			// A brand "ABC" gets the fields abc-profiled and abc-newsletter. Two names that differ
			// only in case would share their field names.
			const code = consents.brandName.toLowerCase();
			return this.createSubView(
				`brand-${index}`,
				DataTreatmentView,
				{
					brand: brands[index],
					profilingField: `${code}-profiled`,
					newsletterField: `${code}-newsletter`,
					profilingValue: consents.profiled,
					newsletterValue: consents.newsletter,
					disabled,
					invalid,
				},
				`.js-consents-${index}`,
			);
		});
	}

	override getFieldsValue(): FieldValues {
		// Before the first render there are no sub-views, and an entry then has its brandName and
		// no answers.
		const currentProfiling = this.#getBrands().map(({ brandName }, index) => ({
			brandName,
			...this.#consents[index]?.getAnswers(),
		}));
		return { currentProfiling };
	}

	onAccordionClick({ currentTarget }: JQuery.TriggeredEvent): void {
		toggleAccordion(currentTarget);
	}

	/** Opens the contact page above the tabs, so that this page and its answers stay. */
	onPrivacyHelpClick(): void {
		requireClass("ContactUsController").openContactUsPage(context.state);
	}

	/** Leaves out entries without a brand. */
	#getBrands() {
		// A record without the list counts as an empty one: no rows, and an empty list as the
		// value.
		const all = this.options.model.get("currentProfiling") ?? [];
		return all.filter(({ brandName }) => brandName);
	}
}
