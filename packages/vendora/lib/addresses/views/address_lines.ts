/*
 * Builds the text on the card of an address. The title is the label or, without one, the name,
 * which depends on whether the card is for an invoice.
 */
import { html } from "paneworks";
import { getCountryName } from "../../core/country/countries";
import type Address from "../Address";
import { CustomerTypes } from "../addressValues";

interface AddressLines {
	/** Whether the billing type and the tax code show, too. */
	isInvoice: boolean;
	/**
	 * Has an effect only with a label. Without one the name is the title already, and a line would
	 * repeat it.
	 */
	hasNameLine: boolean;
}

/** The lines on the card of an address. */
export default (address: Address, { isInvoice, hasNameLine }: AddressLines) => {
	const { label, line1, line2, town, province, postalCode, country } =
		address.attributes;
	const name = isInvoice ? nameOnInvoice(address) : nameOf(address);
	const lines = [
		isInvoice && address.getCustomerBillingType(),
		hasNameLine && label && name,
		line1,
		line2,
	];
	return html`
<b class="title">${label || name}</b>
${lines.map((line) => line && html`<div>${line}</div>`)}
<div>${postalCode} ${town} <span ${!province && html`hidden`}>(${province})</span></div>
<div>${getCountryName(Object(country).isocode ?? country)}</div>
${isInvoice && html`<div>${address.getFiscalCode()}</div>`}`;
};

/**
 * A missing first or last name leaves no stray blank.
 */
function nameOf({ attributes }: Address): string {
	return [attributes.firstName, attributes.lastName].filter(Boolean).join(" ");
}

function nameOnInvoice(address: Address): string {
	const { companyName = "", customerBillingType } = address.attributes;
	if (customerBillingType === CustomerTypes.CustomerTypeCompany)
		return companyName;
	// Without a billing type the name on the invoice stays empty.
	return customerBillingType ? nameOf(address) : "";
}
