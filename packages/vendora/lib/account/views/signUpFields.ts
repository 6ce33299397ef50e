import { TextField } from "paneworks";
import { l, type TextKey } from "../../core/country/localizations";
import { createPasswordField, type PasswordLabels } from "./newPassword";

type TextOptions = ConstructorParameters<typeof TextField>[0];
type PlainKey = {
	[Key in TextKey]: Key extends `SIGNUP->${"BRAND" | "DATA" | "FIDELITY_SERVICE" | "NEWSLETTER"}${string}`
		? never
		: Key;
}[TextKey];

interface SignUpText extends Omit<TextOptions, "field" | "label"> {
	/** The part of the form in which it stands. */
	part: "names" | "card" | "email" | "phone" | "account";
	label: Extract<PlainKey, `SIGNUP->${string}`>;
	isOptional?: boolean;
	/** Asked only where the form is told to. */
	isExtra?: boolean;
}

const NAME = { autocapitalize: "words", spellcheck: false };
const EMAIL = { type: "email", inputmode: "email", autocomplete: "email" };

/** What a newcomer types, with the keyboard for it and what the phone can fill in. */
const SIGN_UP_TEXTS = {
	firstName: {
		part: "names",
		label: "SIGNUP->FIRST_NAME",
		autocomplete: "given-name",
		...NAME,
	},
	lastName: {
		part: "names",
		label: "SIGNUP->LAST_NAME",
		autocomplete: "family-name",
		...NAME,
	},
	fidelityCardNumber: {
		part: "card",
		label: "SIGNUP->FIDELITY_CARD",
		autocomplete: "off",
		inputmode: "numeric",
	},
	email: { part: "email", label: "SIGNUP->EMAIL", ...EMAIL },
	emailConfirmation: {
		part: "email",
		label: "SIGNUP->EMAIL_CONFIRMATION",
		isExtra: true,
		...EMAIL,
	},
	mobilePhone: {
		part: "phone",
		label: "SIGNUP->MOBILE_PHONE",
		type: "tel",
		inputmode: "tel",
		autocomplete: "tel",
	},
	birthDate: {
		part: "account",
		label: "SIGNUP->DATE_OF_BIRTH",
		type: "date",
		autocomplete: "bday",
		isOptional: true,
	},
	password: {
		part: "account",
		label: "SIGNUP->PASSWORD",
		addClass: "signup-password",
	},
	passwordConfirmation: {
		part: "account",
		label: "SIGNUP->PASSWORD_CONFIRMATION",
		type: "password",
		autocomplete: "new-password",
	},
	fiscalCode: {
		part: "account",
		label: "SIGNUP->TAX_CODE",
		maxLength: 16,
		autocomplete: "off",
		autocapitalize: "characters",
		spellcheck: false,
		isOptional: true,
		isExtra: true,
	},
} as const satisfies Record<string, SignUpText>;

/** False leaves a field out, true asks for one that mostly isn't. */
export type SignUpChoice = Partial<Record<keyof typeof SIGN_UP_TEXTS, boolean>>;

/** The fields of the form with the part in which each stands, in their order. */
export function createSignUpFields(choice: SignUpChoice & PasswordLabels) {
	const rows = Object.entries(SIGN_UP_TEXTS) as [
		keyof typeof SIGN_UP_TEXTS,
		SignUpText,
	][];
	return rows.flatMap(
		([field, { part, label, isOptional, isExtra, ...text }]) => {
			if (!(choice[field] ?? !isExtra)) return [];
			const options = {
				...text,
				field,
				label: isOptional ? markOptional(l(label)) : l(label),
				invalid: true,
			};
			const view =
				field === "password"
					? createPasswordField(options, choice)
					: new TextField(options);
			return { part, view };
		},
	);
}

export function markOptional(label: string): string {
	return `${label} ${l("SIGNUP->OPTIONAL_FIELD")}`;
}
