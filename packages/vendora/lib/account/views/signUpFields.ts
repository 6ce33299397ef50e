/*
 * Turns a table of text fields into views for the registration. The caller's options decide which
 * fields are made and supply their labels, and each view is returned with the part of the form it
 * belongs to. The password gets a special field that comments on what is typed.
 */
import { TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import { createPasswordField } from "./newPassword";
import type { SignUpChoice, SignUpLabels } from "./signUpOptions";

type TextOptions = ConstructorParameters<typeof TextField>[0];

interface SignUpText extends Omit<TextOptions, "field" | "label"> {
	/** The part of the form in which it stands. */
	part: "names" | "card" | "email" | "phone" | "account";
	/**
	 * Only adds a remark to the label; the field starts as invalid like the others.
	 */
	isOptional?: boolean;
}

const NAME = { autocapitalize: "words", spellcheck: false };
const EMAIL = { type: "email", inputmode: "email", autocomplete: "email" };

/** The text fields, each with its keyboard and the value that the phone may fill in. */
const SIGN_UP_TEXTS = {
	firstName: { part: "names", autocomplete: "given-name", ...NAME },
	lastName: { part: "names", autocomplete: "family-name", ...NAME },
	fidelityCardNumber: {
		part: "card",
		autocomplete: "off",
		inputmode: "numeric",
	},
	email: { part: "email", ...EMAIL },
	emailConfirmation: { part: "email", ...EMAIL },
	mobilePhone: {
		part: "phone",
		type: "tel",
		inputmode: "tel",
		autocomplete: "tel",
	},
	birthDate: {
		part: "account",
		type: "date",
		autocomplete: "bday",
		isOptional: true,
	},
	password: { part: "account", addClass: "signup-password" },
	passwordConfirmation: {
		part: "account",
		type: "password",
		autocomplete: "new-password",
	},
	fiscalCode: {
		part: "account",
		maxLength: 16,
		autocomplete: "off",
		autocapitalize: "characters",
		spellcheck: false,
		isOptional: true,
	},
} as const satisfies Record<string, SignUpText>;

/** Makes the fields in their order, each with the part of the form for it. */
export function createSignUpFields(options: SignUpChoice & SignUpLabels) {
	// The wider type allows a lookup by any field name. Fields without a switch, such as
	// `firstName`, give undefined and stay, because only an explicit false removes a field. With
	// the default choice `emailConfirmation` and `fiscalCode` go, which leaves eight of the ten.
	const choice: Record<string, unknown> = options;
	const rows = Object.entries(SIGN_UP_TEXTS) as [
		keyof typeof SIGN_UP_TEXTS,
		SignUpText,
	][];
	return rows
		.filter(([field]) => choice[field] !== false)
		.map(([field, { part, isOptional, ...text }]) => {
			// The label is found by name: `birthDate` reads `birthDateLabel`. A new field in the
			// table therefore needs a label with the matching name.
			const label = options[`${field}Label`];
			const own = {
				...text,
				field,
				label: isOptional ? markOptional(label) : label,
				invalid: true,
			};
			// `options` also holds the texts for the evaluation of the password. The table gives
			// no `autocomplete` for this field, so the default of `createPasswordField` applies.
			const view =
				field === "password"
					? createPasswordField(own, options)
					: new TextField(own);
			return { part, view };
		});
}

export function markOptional(label: string): string {
	return `${label} ${l("SIGNUP->OPTIONAL_FIELD")}`;
}
