/*
 * Creates the fields of an address form and gives each list its starting choice.
 * `createAddressFields` returns them in a record by name, where an option that is off leaves an
 * empty value in place of a field, and the form's constructor skips those. The province and the
 * state come from `createRegionFields`, which `replaceRegions` also calls alone once the country's
 * settings have changed. Their lists show the collections of `context`, which requests to
 * `LocationsController` fill.
 */
import context from "ambientbox";
import { CheckboxField, type SelectField, type TextField } from "paneworks";
import {
	currentCountryIsItaly,
	getCountriesArray,
	getCountryCode,
} from "../../core/country/countries";
import { l } from "../../core/country/localizations";
import type Address from "../Address";
import { CustomerTypes, FieldStatuses } from "../addressValues";
import LocationsController from "../LocationsController";
import { offerBillingTypes } from "./billingTypes";
import FieldMaker from "./FieldMaker";
import type { FormAddressViewOptions } from "./FormAddressView";

const MAX_PROVINCE_LENGTH = 50;

/** The fields of an address form by name. The options decide which there are. */
export function createAddressFields(
	address: Address,
	options: FormAddressViewOptions,
) {
	const make = new FieldMaker(options);
	// Worked out once, because both the list of billing types and the first state of `sdi` depend
	// on the type that is chosen at the start.
	const billing = offerBillingTypes(address);
	const isForPrivate =
		options.customerBillingType &&
		billing.selectedValue === CustomerTypes.CustomerTypePrivate;
	// The order here doesn't place the fields. `buildAddressForm` does that with its own lists of
	// names, so a new field needs its name there, too.
	return {
		label: options.label && make.text("label"),
		customerBillingType:
			options.customerBillingType &&
			make.select("customerBillingType", {
				label: "ADDRESSES->CUSTOMER_BILLING_TYPE",
				...billing,
			}),
		firstName: make.text("firstName"),
		lastName: make.text("lastName"),
		email: options.email && make.text("email"),
		companyName: make.text("companyName"),
		country: make.select("country", {
			label: "ADDRESSES->COUNTRY_ISO",
			collection: getCountriesArray(),
			selectedValue: codeOf(address.get("country")) ?? getCountryCode(),
			disabled: true,
		}),
		fiscalCode: options.fiscalCode && make.text("fiscalCode"),
		addressToggle:
			options.addressToggle &&
			new CheckboxField({
				...make.nameField("addressToggle"),
				label: options.addressToggle,
				trueValue: true,
				falseValue: false,
				checked: options.addressToggleChecked,
			}),
		line1: make.text("line1"),
		line2: make.text("line2"),
		town: make.text("town"),
		...createRegionFields(address, options),
		postalCode: make.text("postalCode", {
			// Italian postal codes have only digits. Those of other countries can have letters, too.
			...(currentCountryIsItaly() && { inputmode: "numeric" }),
		}),
		phoneNumber: make.text("phoneNumber"),
		pec: make.text("pec"),
		sdi: make.text("sdi", { disabled: isForPrivate }),
		gender: make.select("gender", {
			label: "ADDRESSES->GENDER",
			collection: [
				{ value: "MALE", label: l("ADDRESSES->GENDER_MALE") },
				{ value: "FEMALE", label: l("ADDRESSES->GENDER_FEMALE") },
			],
			selectedValue: address.get("gender") ?? "FEMALE",
		}),
		birthDate: make.text("birthDate"),
	};
}

/** The fields for the province and the state, as the country's settings want them. */
export function createRegionFields(
	address: Address,
	options: FormAddressViewOptions,
) {
	const make = new FieldMaker(options);
	// Both names are in the record even if there is no field for them. `replaceRegions` goes
	// through these names and removes the old field before it looks for a new one, so a province
	// that isn't wanted any more disappears.
	return {
		province: options.province && createProvince(make, address),
		state: context.countrySettings.hasStates() && createState(make, address),
	};
}

/** The list of provinces is asked for again if an earlier request failed. */
function createProvince(
	make: FieldMaker,
	address: Address,
): SelectField | TextField | undefined {
	const { FieldStatusOptional, FieldStatusSelect } = FieldStatuses;
	// Outside Italy the province is typed, whatever `getProvinceType` says.
	if (!currentCountryIsItaly())
		return make.text("province", {
			maxLength: MAX_PROVINCE_LENGTH,
			value: address.get("province"),
		});
	switch (context.countrySettings.getProvinceType()) {
		case FieldStatusSelect:
			// The request may end after the form is shown. As long as the list has no choice with
			// a value, `getFieldsValue` leaves the province out and the address keeps its own.
			LocationsController.fetchProvinces(context);
			return make
				.select("province", {
					label: "ADDRESSES->PROVINCE",
					autocomplete: "address-level1",
					collection: context.collections.provinces,
					firstOptionEmpty: true,
					selectedValue: address.get("province"),
				})
				.on("focus", () => LocationsController.fetchProvinces(context));
		case FieldStatusOptional:
			return make.text("province", {
				isMandatory: true,
				value: address.get("province"),
			});
		// With any other status there is no field, even if `options.province` is on.
		default:
			return undefined;
	}
}

/**
 * Has no case without a field, because `createRegionFields` asks `hasStates` first.
 */
function createState(
	make: FieldMaker,
	address: Address,
): SelectField | TextField {
	const status = context.countrySettings.getStateType();
	if (status !== FieldStatuses.FieldStatusSelect)
		return make.text("state", {
			maxLength: MAX_PROVINCE_LENGTH,
			value: address.get("state"),
		});
	LocationsController.fetchStates(context);
	return make
		.select("state", {
			label: "ADDRESSES->STATE",
			autocomplete: "address-level1",
			collection: context.collections.states,
			selectedValue: address.get("state"),
		})
		.on("focus", () => LocationsController.fetchStates(context));
}

/** The addresses of an order have a record in place of the code. */
function codeOf(country: unknown): string | undefined {
	// `Object` turns null and undefined into an empty object, so reading `isocode` can't throw. A
	// record { isocode: "IT" } and the plain text "IT" both end as "it".
	const code = Object(country).isocode ?? country;
	// An empty or missing code gives undefined, not "", so that the `??` in `createAddressFields`
	// goes on to `getCountryCode`.
	return typeof code === "string" && code ? code.toLowerCase() : undefined;
}
