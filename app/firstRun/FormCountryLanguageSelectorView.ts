/*
 * Builds the two select fields and the start button, and turns what the customer picks into events
 * for the page that owns the form. Both fields are made by `#addChoice`, and their changes meet in
 * `#handleChoice`, which either disables the button or enables it and passes the code on. The form
 * saves nothing itself: its listeners decide what a choice or a submit leads to.
 */
import { FormView, type FormViewOptions, SelectField } from "paneworks";
import { utils } from "vendora";
import { l } from "../localizations";
import "./FormCountryLanguageSelectorView.css";

interface FormCountryLanguageSelectorOptions extends FormViewOptions {
	/** Whether the customer chooses a country. */
	countryIso?: boolean;
	/** Whether the customer chooses a language. */
	language?: boolean;
}

interface Choice {
	/**
	 * Serves both as the name of the subview and as the field's id, so it is also the id by which
	 * a fault is announced.
	 */
	field: "countryIso" | "language";
	label: string;
	collection: ReturnType<typeof utils.getCountriesArray>;
	/**
	 * Decides whether the list starts with an empty option: "it" gives none, a missing code gives
	 * one.
	 */
	selectedValue: string | undefined;
}

/** Time for the fields to build their choices. */
const FILL_DELAY_MS = 50;

/**
 * Asks for a country and a language. Raises "change:country" and "change:language"
 * with the code that was chosen, and "submit".
 */
export default class FormCountryLanguageSelectorView extends FormView<FormCountryLanguageSelectorOptions> {
	constructor(options?: FormCountryLanguageSelectorOptions) {
		super(options);
		// A quick second click on the button mustn't raise a second "submit".
		this.debounce("onSubmit");
	}

	override defaults(): FormCountryLanguageSelectorOptions {
		return { ...super.defaults(), countryIso: true, language: true };
	}

	override addClass(): string {
		return "country-language-selector-form";
	}

	override onRender(rendered: boolean): void {
		// A later render keeps the existing fields and button; building them again would double
		// them and their listeners.
		if (rendered) return;
		if (this.options.countryIso) this.#addCountries();
		if (this.options.language) this.#addLanguages();
		const button = utils.newElement("button", {
			className:
				"important-button block-button js-country-language-selector-submit",
			textContent: l("START"),
		});
		this.el.append(button);
		// Has to follow the append: the button is looked up inside the view's element, and jQuery
		// silently does nothing when it finds no match.
		if (!utils.getCountryCode()) this.disableSubmitButton();
		setTimeout(() => this.fillFields(), FILL_DELAY_MS);
	}

	override onSubmit(): void {
		this.trigger("submit");
	}

	onCountryIsoChange(country: string | null): void {
		this.#handleChoice("change:country", country);
	}

	onLanguageChange(language: string | null): void {
		this.#handleChoice("change:language", language);
	}

	disableSubmitButton(): void {
		this.#submitButton.prop("disabled", true);
	}

	enableSubmitButton(): void {
		this.#submitButton.prop("disabled", false);
	}

	/** Marks the button while the languages of another country are read. */
	showWaiting(isWaiting: boolean): void {
		// Touches only the class. The `disabled` property is kept apart, because it tells whether
		// a code has been chosen.
		this.#submitButton.toggleClass("loading", isWaiting);
	}

	get #submitButton(): JQuery {
		return this.$(".js-country-language-selector-submit");
	}

	#addCountries(): void {
		const field = this.#addChoice({
			field: "countryIso",
			label: l("COUNTRY_LANGUAGE_SELECTOR->COUNTRY"),
			collection: utils.getCountriesArray({ whitelist: true }),
			selectedValue: utils.getCountryCode(),
		});
		this.listenTo(field, "change", this.onCountryIsoChange);
	}

	#addLanguages(): void {
		const field = this.#addChoice({
			field: "language",
			label: l("COUNTRY_LANGUAGE_SELECTOR->LANGUAGE"),
			collection: utils.getLanguageChoices(),
			selectedValue: utils.getLanguage(),
		});
		this.listenTo(field, "change", this.onLanguageChange);
	}

	#addChoice(choice: Choice): SelectField {
		return this.createSubView(choice.field, SelectField, {
			...choice,
			fieldId: choice.field,
			firstOptionEmpty: !choice.selectedValue,
			invalid: true,
			addClass: "label-text-field required",
		});
	}

	#handleChoice(event: string, code: string | null): void {
		// An empty choice stops here, so listeners of the change events never get an empty code.
		if (!code) {
			this.disableSubmitButton();
			return;
		}
		// Comes before the event, because the page answers "change:country" at once by calling
		// `showWaiting`, and so has the last word on the button.
		this.enableSubmitButton();
		this.trigger(event, code);
	}
}
