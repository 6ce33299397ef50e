/*
 * Builds one form with selects, checkboxes, radio buttons and switches in their different states:
 * chosen, empty, disabled and invalid. The fields are rendered and put into the form's element
 * first, then the form itself is rendered and joins the stage. Error messages follow in a later
 * frame, when the fields are in place.
 */
import { Collection, Model } from "modelbase";
import CheckboxField from "../lib/forms/CheckboxField";
import FormView from "../lib/forms/FormView";
import RadioButtonsField from "../lib/forms/RadioButtonsField";
import SelectField from "../lib/forms/SelectField";
import SwitchView from "../lib/forms/SwitchView";
import { html } from "../lib/utils/html";

export const title = "Choices";

class Store extends Model {
	/**
	 * An arrow function in a field belongs to each store and keeps its `this`. Turned into text,
	 * store 2 reads "Torino, Via Roma".
	 */
	override toString = () => this.get("name");
}

/**
 * Grouped by `country`, these make two groups: two stores in Italy and one in Spain.
 */
const stores = new Collection([
	new Store({
		id: 1,
		name: "Milano, Corso Vittorio Emanuele",
		country: "Italy",
	}),
	new Store({ id: 2, name: "Torino, Via Roma", country: "Italy" }),
	new Store({ id: 3, name: "Madrid, Calle de Serrano", country: "Spain" }),
]);

export function show(stage: HTMLElement): void {
	const form = new FormView();
	// Two buttons without labels, shared by the three switches below, which carry one label for
	// the whole switch instead.
	const onOff = [{ value: 0 }, { value: 1 }];
	const fields = [
		new SelectField({
			field: "countryIso",
			label: "Country",
			collection: [
				{ value: "it", label: "Italy" },
				{ value: "es", label: "Spain" },
			],
			selectedValue: "it",
		}),
		new SelectField({
			field: "store",
			label: "Favourite store",
			empty: "None",
			collection: stores,
			groupBy: "country",
		}),
		new SelectField({
			field: "state",
			label: "State",
			collection: ["Lombardia"],
			disabled: true,
		}),
		new SelectField({
			field: "gender",
			label: "Gender",
			firstOptionEmpty: true,
			collection: ["Female", "Male"],
			invalid: true,
		}),
		new SelectField({
			field: "occasion",
			label: "Per quale occasione stai cercando un capo d'abbigliamento?",
			firstOptionEmpty: true,
			collection: ["Lavoro"],
		}),
		new CheckboxField({
			field: "invoice",
			label: "I would like to be sent an invoice",
			checked: true,
		}),
		new CheckboxField({
			field: "privacy",
			label: "I have read the ",
			link: "Privacy Policy",
			invalid: true,
		}),
		new CheckboxField({
			field: "newsletter",
			label:
				"Ho letto l'informativa e acconsento al trattamento dei miei dati per ricevere la newsletter",
			disabled: true,
		}),
		new RadioButtonsField({
			field: "delivery",
			label: "How would you like to receive it?",
			fieldIdPrefix: "delivery-",
			radioButtons: [
				{ label: "Home delivery", value: "home" },
				{ label: "Collection in store", value: "store" },
			],
			selectedValue: "home",
		}),
		new RadioButtonsField({ label: "Do you have a card?", invalid: true }),
		new SwitchView({
			field: "size",
			buttons: [
				{ value: "regular", label: "Regular" },
				{ value: "curvy", label: "Curvy", icon: "icon-curvy-size-outline" },
			],
		}),
	];
	// These stay out of `fields` because they share one row, which is added after all the other
	// fields.
	const switches = [
		new SwitchView({ buttons: onOff, selected: 1, label: "Notifications" }),
		new SwitchView({ buttons: onOff, label: "Position" }),
		new SwitchView({ buttons: onOff, label: "Fingerprint", disabled: true }),
	];
	const row = document.createElement("p");
	row.className = "showcase-row";
	row.append(...switches.map((field) => field.render().el));
	// jQuery's `append` takes an array of elements as well as a single one, so the fields go in by
	// the order of the list, followed by the row.
	form.$el.append(
		fields.map((field) => field.render().el),
		row,
	);
	stage.append(form.render().el);
	requestNextAnimationFrame(() => {
		form.invalidateField("privacy", "Accept the privacy policy to go on");
		// A message can be markup as well as plain text.
		form.invalidateField("gender", html`Choose one, <b>please</b>`);
		form.invalidateField("radio", "Answer this question");
	});
}
