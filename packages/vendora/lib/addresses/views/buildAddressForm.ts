/*
 * Fills an empty address form in a fixed order. The lists of names set the order, and the options
 * decide on the heading, the button and the toggle.
 */
import { addContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { newElement } from "../../core/helpers/dom";
import save_button from "../../core/views/save_button";
import type FormAddressView from "./FormAddressView";

const PERSON = [
	"label",
	"customerBillingType",
	"firstName",
	"lastName",
	"gender",
	"birthDate",
	"email",
	"companyName",
];
const INVOICE = ["country", "fiscalCode", "pec", "sdi", "addressToggle"];
const PLACE = [
	"line1",
	"line2",
	"town",
	"province",
	"state",
	"postalCode",
	"phoneNumber",
];

/** Puts the fields into the form: the person, then the invoice, then the place. */
export function buildAddressForm(form: FormAddressView): void {
	const { el, options } = form;
	const { addressTitle, addressToggle, addressToggleChecked } = options;
	// Names without a field are skipped, since the options leave some out.
	const show = (names: string[], parent: HTMLElement = el) => {
		for (const name of names) {
			const field = form.getSubView(name);
			if (field) form.showSubView(name, field, parent);
		}
	};
	show(PERSON);
	if (addressTitle)
		newElement("h2", { className: "heading", textContent: addressTitle }, el);
	show(INVOICE);
	// One block holds the whole place, so the toggle can hide it at once. The checkbox itself
	// stays outside.
	show(PLACE, newElement("div", { className: "address-block js-address" }, el));
	if (options.saveButton) addContent(el, save_button(l("ADDRESSES->SAVE")));
	// Must follow the block that it shows or hides.
	if (addressToggle) form.onAddressToggleChange(addressToggleChecked === true);
}
