/*
 * Holds the options of the text fields in an address form: the key of the label, the keyboard, and
 * what the phone may fill in. The keys of `ADDRESS_TEXTS` are the names that addressFields.ts
 * passes to `make.text`. Options that several fields share are constants, spread at the end of an
 * entry, so they would win over the same option written above them. `satisfies` checks the entries
 * but keeps their exact keys in the type.
 */
import type { TextField } from "paneworks";
import type { TextKey } from "../../core/country/localizations";

type TextOptions = ConstructorParameters<typeof TextField>[0];

/**
 * `field` is left out, so an entry that sets it doesn't compile.
 */
interface AddressText extends Omit<TextOptions, "field" | "label"> {
	/**
	 * Narrowed to the keys of this section: a misspelled key, or one that begins with
	 * "ADDRESSES_SELECTOR->", doesn't compile.
	 */
	label: Extract<TextKey, `ADDRESSES->${string}`>;
	isMandatory?: boolean;
}

/** For codes: a phone must not check their spelling. */
const CODE = { autocapitalize: "characters", spellcheck: false };
const EMAIL = { type: "email", inputmode: "email" };
/**
 * Also for streets and towns, which a spelling check would often mark as mistakes.
 */
const NAME = { autocapitalize: "words", spellcheck: false };

/**
 * The text fields of an address, each with the keyboard that fits. `autocomplete` tells the
 * phone which of its stored values to offer.
 */
export const ADDRESS_TEXTS = {
	label: { label: "ADDRESSES->ADDRESS_LABEL", autocomplete: "off" },
	firstName: {
		label: "ADDRESSES->FIRST_NAME",
		autocomplete: "given-name",
		isMandatory: true,
		...NAME,
	},
	lastName: {
		label: "ADDRESSES->LAST_NAME",
		autocomplete: "family-name",
		isMandatory: true,
		...NAME,
	},
	email: { label: "ADDRESSES->EMAIL", autocomplete: "email", ...EMAIL },
	companyName: {
		label: "ADDRESSES->COMPANY_NAME",
		autocomplete: "organization",
		isMandatory: true,
		...NAME,
	},
	fiscalCode: {
		label: "ADDRESSES->FISCAL_CODE",
		autocomplete: "off",
		isMandatory: true,
		...CODE,
	},
	line1: {
		label: "ADDRESSES->ADDRESS_LINE_1",
		autocomplete: "address-line1",
		isMandatory: true,
		...NAME,
	},
	line2: {
		label: "ADDRESSES->ADDRESS_LINE_2",
		autocomplete: "address-line2",
		spellcheck: false,
	},
	town: {
		label: "ADDRESSES->TOWN",
		autocomplete: "address-level2",
		...NAME,
	},
	province: {
		label: "ADDRESSES->PROVINCE",
		autocomplete: "address-level1",
		...NAME,
	},
	state: {
		label: "ADDRESSES->STATE",
		autocomplete: "address-level1",
		...NAME,
	},
	postalCode: {
		label: "ADDRESSES->POSTAL_CODE",
		autocomplete: "postal-code",
		...CODE,
	},
	phoneNumber: {
		label: "ADDRESSES->PHONE",
		type: "tel",
		inputmode: "tel",
		autocomplete: "tel",
		isMandatory: true,
	},
	pec: { label: "ADDRESSES->PEC", autocomplete: "off", ...EMAIL },
	sdi: {
		label: "ADDRESSES->SDI",
		autocomplete: "off",
		isMandatory: true,
		...CODE,
	},
	birthDate: {
		label: "ADDRESSES->BIRTH_DATE",
		type: "date",
		autocomplete: "bday",
		isMandatory: true,
	},
} satisfies Record<string, AddressText>;
