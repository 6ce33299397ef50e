import { requireClass } from "classbin";
import { CheckboxField, html, type Markup, type State } from "paneworks";
import { l } from "../country/localizations";

type BoxOptions = ConstructorParameters<typeof CheckboxField>[0];

interface PrivacyCheckOptions {
	/** Made by `privacyText`. */
	label: BoxOptions["label"];
	fieldId?: string;
}

/**
 * The box "I have read the privacy policy", whose value is true or false. The form around
 * it opens the policy.
 */
export default class PrivacyCheck extends CheckboxField {
	constructor(options: PrivacyCheckOptions) {
		const values = { trueValue: true, falseValue: false };
		super({ field: "privacy", invalid: true, ...values, ...options });
	}
}

/** A sentence that ends in the button to the privacy policy. */
export function privacyText(text = "", button = ""): Markup {
	return html`${text.trim()} <button type="button" class="inline-button privacy-button js-privacy-button">${button}</button>`;
}

/** Opens the privacy policy above the page that asks for it. */
export function openPrivacyPolicy(state: State | undefined): void {
	requireClass("BannersController").openBannersPage({
		state,
		path: "/legal/privacy",
		title: l("COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY"),
	});
}
