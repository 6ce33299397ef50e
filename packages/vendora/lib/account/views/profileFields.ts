import { TextField } from "paneworks";
import { l, type TextKey } from "../../core/country/localizations";

type TextOptions = ConstructorParameters<typeof TextField>[0];

interface ProfileText extends Omit<TextOptions, "field" | "label"> {
	label: Exclude<
		Extract<TextKey, `USER_PROFILE_INFO->${string}`>,
		"USER_PROFILE_INFO->REMOVE_STORE"
	>;
	isOptional?: boolean;
}

const NAME = { autocapitalize: "words", spellcheck: false };
const PHONE = { type: "tel", inputmode: "tel" };

/** The text fields, each with its keyboard and the value that the phone may fill in. */
const PROFILE_TEXTS: Record<string, ProfileText> = {
	firstName: {
		label: "USER_PROFILE_INFO->FIRST_NAME",
		autocomplete: "given-name",
		...NAME,
	},
	lastName: {
		label: "USER_PROFILE_INFO->LAST_NAME",
		autocomplete: "family-name",
		...NAME,
	},
	birthDate: {
		label: "USER_PROFILE_INFO->BIRTH_DATE",
		type: "date",
		autocomplete: "bday",
		isOptional: true,
	},
	/** The email address identifies the account, so it can't be changed. */
	email: {
		label: "USER_PROFILE_INFO->EMAIL",
		type: "email",
		autocomplete: "email",
		disabled: true,
	},
	phoneNumber: {
		label: "USER_PROFILE_INFO->PHONE",
		autocomplete: "home tel",
		isOptional: true,
		...PHONE,
	},
	mobilePhone: {
		label: "USER_PROFILE_INFO->CELLPHONE",
		autocomplete: "mobile tel",
		...PHONE,
	},
};

/** Makes the fields in the order of the form. */
export function createProfileFields(): TextField[] {
	return Object.entries(PROFILE_TEXTS).map(
		([field, { label, isOptional, ...options }]) =>
			new TextField({
				...options,
				field,
				label: isOptional ? markOptional(l(label)) : l(label),
				invalid: true,
			}),
	);
}

export function markOptional(label: string): string {
	return `${label} ${l("USER_PROFILE_INFO->OPTIONAL_FIELD")}`;
}
