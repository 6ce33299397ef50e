/*
 * Edits the personal data of a user and keeps track of which values the customer has touched.
 * Typed input and the events of the two list views all end in `onInputChange`, and the names
 * collected in `#edited` decide two things: whether a change of the record may refill the form,
 * and which values `getChanges` returns. The lists to choose from live in the shared context and
 * are fetched after the first render, with a retry if one fails to arrive.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import {
	addContent,
	type FieldValues,
	type FormViewOptions,
	html,
	SelectField,
} from "paneworks";
import { pick } from "underscore";
import { l } from "../../core/country/localizations";
import dayjs from "../../core/helpers/dates";
import { whenFetched } from "../../core/records/whenFetched";
import { covered } from "../../core/requests/covered";
import { answerOf } from "../../core/requests/promises";
import CoreFormView from "../../core/views/CoreFormView";
import save_button from "../../core/views/save_button";
import ViewParts from "../../core/views/ViewParts";
import load_failure from "../../core/views/waiting/load_failure";
import type User from "../User";
import FavouriteStoresView from "./FavouriteStoresView";
import InterestsView from "./InterestsView";
import { createProfileFields, markOptional } from "./profileFields";
import "./FormPersonalInfoView.css";

interface FormPersonalInfoViewOptions extends FormViewOptions {
	model: User;
}

/** The customer's personal data. The form follows the record until the customer changes something. */
export default class FormPersonalInfoView extends CoreFormView<FormPersonalInfoViewOptions> {
	/**
	 * `declare` emits no field. A plain declaration could reset the `model` that the base
	 * constructor has set.
	 */
	declare model: User;
	/** The names of the values that the customer has changed. */
	#edited = new Set<string>();
	#parts = new ViewParts(this.el);
	/**
	 * Must stay above `#occupation` and `#interests`: field initialisers run from top to bottom,
	 * and both read it.
	 */
	#choices = getChoices();
	#texts = createProfileFields();
	#occupation = new SelectField({
		field: "occupation",
		label: markOptional(l("USER_PROFILE_INFO->OCCUPATION")),
		collection: this.#choices.occupations,
		firstOptionEmpty: true,
		selectedValue: this.options.model.get("occupation"),
		invalid: true,
	});
	#stores = new FavouriteStoresView();
	#interests = new InterestsView({ collection: this.#choices.interests });

	constructor(options: FormPersonalInfoViewOptions) {
		super(options);
		this.#occupation.fieldAttributes.autocomplete = "organization-title";
		// The names given to `#edit` must be keys of the object that `getFieldsValue` returns, or
		// `getChanges` leaves the value out. That is why this is `favouriteStoreCodeList` and not
		// the name of the sub-view.
		this.listenTo(this.#stores, "change", () =>
			this.#edit("favouriteStoreCodeList"),
		);
		this.listenTo(this.#interests, "select", () => this.#edit("interests"));
		this.listenTo(this.model, "change", () => {
			// A refill after the first edit would overwrite what the customer has entered.
			if (this.#edited.size === 0) this.fillFields();
		});
	}

	override addClass(): string {
		return "personal-info-form";
	}

	override events(): EventTable {
		return { "click .js-retry": "onRetry" };
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		for (const field of this.#texts)
			this.showSubView(field.getFieldName(), field);
		this.showSubView("occupation", this.#occupation);
		this.showSubView("favouriteStores", this.#stores);
		this.showSubView("interests", this.#interests);
		// The place for the failure notice lies between the fields and the save button, and is
		// added before the loading that may write to it.
		addContent(this.el, html`<div class="js-failure"></div>`);
		this.#loadChoices();
		const button = save_button(l("USER_PROFILE_INFO->SAVE"));
		addContent(this.el, button);
		// The fields render after the form, in the same frame, before anything can be typed.
		queueMicrotask(() => this.fillFields());
	}

	onRetry(): void {
		covered(() => this.#loadChoices());
	}

	override fillFields(): this {
		// `fillFields` of `paneworks` doesn't empty a date field when the record has no date.
		this.findField("birthDate").val("");
		// Fills the plain fields. The occupation, the stores and the interests are set separately
		// below, from the same record.
		super.fillFields();
		this.#occupation.setSelectedValue(this.model.get("occupation"));
		this.#stores.setValue(this.model.getFavouriteStores());
		this.#interests.setValue(this.model.get("interests") ?? []);
		return this;
	}

	override getFieldsValue(): FieldValues {
		// The entry under the sub-view's own name is dropped, and the stores go out as
		// `favouriteStoreCodeList` instead.
		const { favouriteStores: _, ...values } = super.getFieldsValue();
		const { birthDate } = values;
		// An empty date skips the conversion and is passed on as it is.
		if (birthDate) values.birthDate = dayjs(String(birthDate)).toHybrisString();
		const stores = this.#stores.getValue();
		// Each store code serves as its own name: "12" becomes `{ code: "12", name: "12" }`.
		return {
			...values,
			interests: this.#interests.getValue(),
			favouriteStoreCodeList: stores.map((code) => ({ code, name: code })),
		};
	}

	/** Only the values that the customer has changed. */
	getChanges(): FieldValues {
		// `pick` skips names that aren't among the values, so an empty name in `#edited` does no
		// harm, and with no edits the result is an empty object.
		return pick(this.getFieldsValue(), ...this.#edited);
	}

	override onInputChange(event: { target: Element }): void {
		// An element without `data-field` adds an empty name, which still counts as an edit and
		// stops the refilling.
		this.#edited.add(event.target.getAttribute("data-field") ?? "");
		super.onInputChange(event);
	}

	/** Fetches the lists to choose from if they didn't come at the start. */
	async #loadChoices(): Promise<void> {
		const lists = Object.values(this.#choices);
		// `allSettled` waits for both lists even if one fails. Success is then read from their
		// `fetched` flags, not from the promises, and a complete result also removes the notice of
		// an earlier failure.
		await Promise.allSettled(
			lists.map((list) => answerOf((done) => whenFetched(list, done))),
		);
		const isComplete = lists.every(({ fetched }) => fetched);
		this.#parts.write("failure", isComplete ? "" : load_failure());
	}

	#edit(name: string): void {
		this.#edited.add(name);
		// The list views report through their own events, so the form's own element stands in for
		// the input that was changed.
		this.onInputChange({ target: this.el });
	}
}

function getChoices() {
	const { collections } = context;
	// The lists are created once and kept in the shared context, so a form opened later finds
	// those already fetched.
	collections.interests ??= create("Interests");
	collections.occupations ??= create("Occupations");
	const { interests, occupations } = collections;
	return { interests, occupations };
}
