import context from "ambientbox";
import type { AddressAttributes } from "../../addresses/AddressAttributes";
import { readText } from "../../core/records/readText";
import type { CardAddress } from "../../creditCards/CreditCard";
import { getSelectedShippingAddress } from "./selectedAddress";

const ADDRESS_FIELDS = [
	"title",
	"firstName",
	"lastName",
	"firstNameKana",
	"lastNameKana",
	"line1",
	"line2",
	"town",
	"postalCode",
	"phoneNumber",
] as const;

/** A saved card needs its security code unless the goods go to the card's billing address. */
export function serverMustValidateCVV(
	card = context.collections?.creditCards?.getFavorite(),
): boolean {
	const billing = card?.get("billingAddress");
	const shipping = getSelectedShippingAddress()?.attributes;
	return !billing || !shipping || !isSame(billing, shipping);
}

function isSame(billing: CardAddress, shipping: AddressAttributes): boolean {
	return (
		ADDRESS_FIELDS.every((name) => isEqual(billing[name], shipping[name])) &&
		isEqual(upper(billing.region), upper(shipping.region)) &&
		isEqual(upper(billing.country), upper(shipping.country))
	);
}

/** Compares two texts. One can be missing where the other is empty, or come as a number. */
function isEqual(one: unknown, other: unknown): boolean {
	return readText(one) === readText(other);
}

/**
 * Writes a country or a region in capitals. A card has it as a record with an `isocode`, and the
 * address book as a text.
 */
function upper(place?: unknown): string | undefined {
	const { isocode = place } = Object(place);
	return typeof isocode === "string" ? isocode.toUpperCase() : undefined;
}
