/*
 * Builds the text and select fields of an address form with consistent names, labels, classes and
 * autofill hints. Both kinds get their name and class from `nameField()` and their hint from
 * `#fillIn()`, using the prefix and address type given to the constructor.
 */
import { SelectField, TextField } from "paneworks";
import { l, type TextKey } from "../../core/country/localizations";
import type { AddressType } from "../addressValues";
import { ADDRESS_TEXTS } from "./addressTexts";

type TextOptions = ConstructorParameters<typeof TextField>[0];
type SelectOptions = ConstructorParameters<typeof SelectField>[0];

interface TextChanges extends Partial<TextOptions> {
	isMandatory?: boolean;
}

interface Choice extends Omit<SelectOptions, "field" | "label"> {
	label: Extract<TextKey, `ADDRESSES->${string}`>;
	isMandatory?: boolean;
	/** Tells the phone which of its stored values to offer. */
	autocomplete?: string;
}

/** Makes the fields of an address form. The prefix keeps two forms of one page apart. */
export default class FieldMaker {
	#prefix: string;
	#type: AddressType | undefined;

	constructor({ prefix, type }: { prefix?: string; type?: AddressType }) {
		this.#prefix = prefix ? `${prefix}_` : "";
		this.#type = type;
	}

	text(name: keyof typeof ADDRESS_TEXTS, changes: TextChanges = {}): TextField {
		// Later entries win, so `changes` overrides the table, but the label, field name and class
		// set below can't be changed this way.
		const kind = { isMandatory: false, ...ADDRESS_TEXTS[name], ...changes };
		return new TextField({
			...kind,
			...this.nameField(name, kind.isMandatory),
			label: l(ADDRESS_TEXTS[name].label),
			autocomplete: this.#fillIn(kind.autocomplete),
		});
	}

	select(name: string, choice: Choice): SelectField {
		// Unlike a text field, a choice is mandatory unless the caller says otherwise.
		const { isMandatory = true, autocomplete = "off", ...options } = choice;
		const field = new SelectField({
			...options,
			...this.nameField(name, isMandatory),
			label: l(choice.label),
		});
		field.fieldAttributes.autocomplete = this.#fillIn(autocomplete);
		return field;
	}

	nameField(name: string, isMandatory = false) {
		// With the prefix "shipping", "line1" becomes the field "shipping_line1", while its class
		// stays "line1".
		return {
			field: this.#prefix + name,
			invalid: true,
			addClass: `label-text-field ${name} ${isMandatory ? "required" : ""}`,
		};
	}

	/** Phones store one address for parcels and another for invoices: "billing postal-code". */
	#fillIn(token?: string | null): string | null {
		// Without an address type, a token stays as it is, and "off" is never combined with a
		// type.
		const isPlain = !token || token === "off" || !this.#type;
		return isPlain ? (token ?? null) : `${this.#type} ${token}`;
	}
}
