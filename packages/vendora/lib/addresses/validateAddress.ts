/*
 * Checks an address and returns a localized message for each fault, or an empty list when there is
 * none. Each check gives a pair of field and text key, or false, and `validateAddress` drops the
 * false ones and looks up the texts at the end. Country and place are checked for every address,
 * recipient and invoice only when the address is flagged for that use. An address for both uses
 * goes through both sets, so a missing name can be listed twice.
 */
import { currentCountryIsItaly } from "../core/country/countries";
import { l, type TextKey } from "../core/country/localizations";
import { sanitizeTel } from "../core/helpers/sanitizeTel";
import { validator } from "../core/helpers/validator";
import { type FieldFault, isMissing } from "../core/records/faults";
import type { AddressAttributes } from "./AddressAttributes";
import {
	type AddressAction,
	AddressActions,
	CustomerTypes,
} from "./addressValues";

/** A field with its message, or false when the field is right. */
type Fault =
	[field: string, message: Extract<TextKey, `ADDRESS->${string}`>] | false;

/**
 * Compared with the sanitized number, not with the text as it was typed.
 */
const MAX_PHONE_LENGTH = 15;
const TAX_CODE_LENGTH = 16;
/** Private persons can give a code of this length in place of their tax code. */
const OTHER_CODE_LENGTH = 13;
const VAT_NUMBER_LENGTH = 11;

/** "40125", "SW1A 1AA", "LV-1010": the countries separate the parts differently. */
const POSTAL_CODE = /^[a-z\d]+(?:[\s-]+[a-z\d]+)*$/i;

/** Lists all that is wrong with an address, in the order of the form. */
export function validateAddress(
	address: AddressAttributes,
	action?: AddressAction,
): FieldFault[] {
	// The flags are compared with `true` itself, so one that is absent or written as 1 skips its
	// checks.
	const { shippingAddress, billingAddress, country } = address;
	const faults: Fault[] = [
		!country && ["country", "ADDRESS->COUNTRY_ISO_MANDATORY"],
		...(shippingAddress === true ? checkRecipient(address, action) : []),
		...(billingAddress === true ? checkInvoice(address) : []),
		...checkPlace(address),
	];
	return faults.flatMap((fault) =>
		fault ? { field: fault[0], message: l(fault[1]) } : [],
	);
}

function checkRecipient(
	address: AddressAttributes,
	action?: AddressAction,
): Fault[] {
	const isCheckout = action === AddressActions.AddressActionCheckout;
	return [
		...checkName(address),
		isCheckout &&
			isMissing(address.email) && ["email", "ADDRESS->EMAIL_MANDATORY"],
	];
}

function checkName({ firstName, lastName }: AddressAttributes): Fault[] {
	return [
		isMissing(firstName) && ["firstName", "ADDRESS->FIRSTNAME_MANDATORY"],
		isMissing(lastName) && ["lastName", "ADDRESS->LASTNAME_MANDATORY"],
	];
}

function checkInvoice(address: AddressAttributes): Fault[] {
	const { customerBillingType, gender, birthDate, companyName } = address;
	switch (customerBillingType) {
		case CustomerTypes.CustomerTypePrivate:
			return [
				...checkName(address),
				!gender && ["gender", "ADDRESS->GENDER_MANDATORY"],
				!birthDate && ["birthDate", "ADDRESS->BIRTH_DATE_MANDATORY"],
				...checkDelivery(address),
				checkTaxCode(address.fiscalCode),
			];
		case CustomerTypes.CustomerTypeVatNumber:
			return [
				...checkName(address),
				...checkDelivery(address),
				checkVatNumber(address.fiscalCode),
			];
		case CustomerTypes.CustomerTypeCompany:
			return [
				isMissing(companyName) && [
					"companyName",
					"ADDRESS->COMPANY_NAME_MANDATORY",
				],
				...checkDelivery(address),
				checkVatNumber(address.fiscalCode),
			];
		// A type that is set but matches no case gives no fault, and the other invoice fields then
		// go unchecked.
		default:
			return [
				!customerBillingType && [
					"customerBillingType",
					"ADDRESS->CUSTOMER_BILLING_TYPE_MANDATORY",
				],
			];
	}
}

/** Checks how the electronic invoice is delivered. */
function checkDelivery({ sdi, pec }: AddressAttributes): Fault[] {
	// The `sdi` is required, whereas a `pec` is looked at only when there is one.
	return [
		isMissing(sdi) && ["sdi", "ADDRESS->SDI_MANDATORY"],
		Boolean(pec) &&
			!validator.isEmail(String(pec)) && ["pec", "ADDRESS->PEC_VALIDITY"],
	];
}

/**
 * Returns the first fault only, so the order of the checks decides which message is shown. A code
 * of 14 characters stops at the length, one of 16 must pass `isTaxCode`, and one of 13 must pass
 * `isVatCode` and otherwise gets the message for VAT numbers. Blanks count towards the length,
 * because nothing is trimmed here.
 */
function checkTaxCode(code = ""): Fault {
	if (isMissing(code)) return ["fiscalCode", "ADDRESS->FISCAL_CODE_MANDATORY"];
	if (![TAX_CODE_LENGTH, OTHER_CODE_LENGTH].includes(code.length))
		return ["fiscalCode", "ADDRESS->FISCAL_CODE_LENGTH_16"];
	if (!validator.isAlphanumeric(code))
		return ["fiscalCode", "ADDRESS->FISCAL_CODE_ALPHANUMERIC"];
	if (code.length === TAX_CODE_LENGTH)
		return (
			!validator.isTaxCode(code) && [
				"fiscalCode",
				"ADDRESS->FISCAL_CODE_INVALID",
			]
		);
	return (
		!validator.isVatCode(code) && ["fiscalCode", "ADDRESS->VAT_NUMBER_INVALID"]
	);
}

/**
 * Goes through the same steps as a tax code, but allows a single length: 11 digits with two
 * letters before them count as 13 and are refused.
 */
function checkVatNumber(code = ""): Fault {
	if (isMissing(code)) return ["fiscalCode", "ADDRESS->VAT_NUMBER_MANDATORY"];
	if (code.length !== VAT_NUMBER_LENGTH)
		return ["fiscalCode", "ADDRESS->VAT_NUMBER_LENGTH_11"];
	if (!validator.isAlphanumeric(code))
		return ["fiscalCode", "ADDRESS->VAT_NUMBER_ALPHANUMERIC"];
	return (
		!validator.isVatCode(code) && ["fiscalCode", "ADDRESS->VAT_NUMBER_INVALID"]
	);
}

function checkPlace({
	line1,
	town,
	province,
	postalCode,
	phoneNumber,
}: AddressAttributes): Fault[] {
	// The province depends on the country of the shop, not on the one in the address. A postal
	// code is tested for its form only when it is there, so it gets one message at most: " 40126 "
	// passes after trimming, while "40126-" fails because a separator needs another part after it.
	return [
		isMissing(line1) && ["line1", "ADDRESS->STREET_NAME_MANDATORY"],
		isMissing(town) && ["town", "ADDRESS->TOWN_MANDATORY"],
		currentCountryIsItaly() &&
			isMissing(province) && ["province", "ADDRESS->DISTRICT_MANDATORY"],
		isMissing(postalCode)
			? ["postalCode", "ADDRESS->ZIP_CODE_MANDATORY"]
			: !POSTAL_CODE.test(String(postalCode).trim()) && [
					"postalCode",
					"ADDRESS->ZIP_CODE_ALPHANUMERIC",
				],
		isMissing(phoneNumber)
			? ["phoneNumber", "ADDRESS->PHONE_MANDATORY"]
			: sanitizeTel(phoneNumber).length > MAX_PHONE_LENGTH && [
					"phoneNumber",
					"ADDRESS->PHONE_LENGTH",
				],
	];
}
