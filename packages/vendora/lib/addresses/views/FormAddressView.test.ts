/*
 * Renders address forms straight into the document, without a page around them, and compares what
 * they show with what `getFieldsValue()` returns. Each test starts with an empty body and with
 * Italian settings that offer provinces as a list; a test that needs other settings calls
 * `liveIn()` before `show()`. `show()` makes the model and the form together and leaves the form
 * in the document, so several forms can stand side by side. The checks cover billing types,
 * prefixes, the toggle, country settings and scrolling to faults.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import "vendora";
import { beforeEach, expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { enterCountry, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type { CountryAttributes } from "../../core/country/CountryAttributes";
import { newElement } from "../../core/helpers/dom";
import Address from "../Address";
import type { AddressAttributes } from "../AddressAttributes";
import type { AddressType } from "../addressValues";
import FormAddressView, {
	type FormAddressViewOptions,
} from "./FormAddressView";

/** A form has stopped scrolling after this time. */
const SCROLL_MS = 300;

useApp({ restart: true });

beforeEach(() => {
	// The forms aren't destroyed after a test. Those left in the body would match the same labels
	// again.
	document.body.replaceChildren();
	liveIn("it", { province: "select" });
});

function liveIn(country: string, address: CountryAttributes["address"]): void {
	enterCountry({ address }, country);
}

function show(
	type: AddressType,
	attributes: AddressAttributes = {},
	options: Partial<FormAddressViewOptions> = {},
): FormAddressView {
	const { prefix } = options;
	// The model and the form get the same type and prefix, the latter through `options`, so that
	// both mean the same fields.
	const model = new Address(attributes, { type, prefix });
	const form = new FormAddressView({ type, model, ...options });
	document.body.append(form.render().el);
	return form;
}

/**
 * Labels otherwise match by part and regardless of case, so "Title" would also find "Address
 * title".
 */
const field = (name: string) => page.getByLabelText(name, { exact: true });

test("each billing type asks for its own fields", async () => {
	const form = show("billing");
	const who = field("Title");
	await expect.element(who).toHaveValue("PRIVATE");
	await expect.element(field("SDI address")).toBeDisabled();
	// The tax code is typed in lower case with spaces, and comes back in capitals without them.
	// Likewise, "40125 " loses its trailing space, and the date gains a time at midnight UTC.
	await field("Tax code").fill("frrgli86d57 a944o ");
	await field("Date of birth").fill("1986-04-17");
	await field("Postcode*").fill("40125 ");
	// The SDI address is part of the values even though its field is disabled for a private
	// customer.
	expect(form.getFieldsValue()).toMatchObject({
		customerBillingType: "PRIVATE",
		billingAddress: true,
		shippingAddress: false,
		country: "it",
		fiscalCode: "FRRGLI86D57A944O",
		birthDate: "1986-04-17T00:00:00Z",
		postalCode: "40125",
		gender: "FEMALE",
		sdi: "0000000",
	});

	await userEvent.selectOptions(who, "COMPANY");
	await expect.element(field("VAT number")).toBeVisible();
	await expect.element(field("Name*")).not.toBeVisible();
	await expect.element(field("SDI address")).toBeEnabled();
	await field("Full name or company name").fill("Ferri srl");
	const values = form.getFieldsValue();
	expect(values).toMatchObject({ companyName: "Ferri srl", sdi: "0000000" });
	// Fields that belong to a person are left out altogether for a company, not sent as empty
	// values.
	for (const name of ["firstName", "lastName", "gender", "birthDate"])
		expect(values).not.toHaveProperty(name);
});

test("a saved invoice address keeps its type, and a new one can't have the same type", async () => {
	const { addresses } = await signIn();
	// The address book may still be loading after the sign-in, and the saved address is taken from
	// it only once.
	await expect.poll(() => addresses.length).toBeGreaterThan(0);
	const [saved] = addresses.getBillingAddresses().models;
	const form = show("billing", saved?.attributes);
	await expect.element(field("Title")).toBeDisabled();
	await expect.element(field("Title")).toHaveValue("PRIVATE");
	await expect.element(field("Date of birth")).toHaveValue("1986-04-17");
	// The type of a saved address is fixed, so the form shows it but doesn't report it as a value.
	expect(form.getFieldsValue()).not.toHaveProperty("customerBillingType");

	show("billing");
	// Both forms are in the body now, and `form:last-child` picks the newer one. The options are
	// read afresh at each poll, since they may change after the first rendering.
	const offered = () =>
		[
			...document.querySelectorAll(
				"form:last-child .customerBillingType option",
			),
		].map(({ textContent }) => textContent);
	// The saved address already uses the private type, so only the other two remain.
	await expect
		.poll(offered)
		.toEqual(["Professional with VAT number", "Company"]);
});

test("two forms on one page keep their values and faults apart", async () => {
	const parcel = show(
		"shipping",
		{ line1: "Via Zamboni 33" },
		{ prefix: "shipping", email: true, label: false, saveButton: false },
	);
	const invoice = show(
		"billing",
		{ line1: "Piazza Maggiore 6" },
		{ prefix: "billing", label: false, saveButton: false },
	);
	// The label matches a field in both forms. The parcel form was appended first, so `first()` is
	// its field and `last()` is the one for the invoice.
	const street = field("Address*");
	await expect.element(street.first()).toHaveValue("Via Zamboni 33");
	await expect.element(street.last()).toHaveValue("Piazza Maggiore 6");
	await street.last().fill("Piazza Maggiore 7");
	expect(parcel.getFieldsValue()).toMatchObject({
		line1: "Via Zamboni 33",
		email: "",
	});
	expect(invoice.getFieldsValue()).toMatchObject({
		line1: "Piazza Maggiore 7",
	});

	const errors = [{ subject: "line1", message: "Unknown street" }];
	// The shop's subject "line1" has no prefix. Only the form that belongs to this model may mark
	// its field, although the other form has a "line1" as well.
	invoice.model.trigger("error", invoice.model, { errors });
	await expect.element(page.getByText("Unknown street")).toBeVisible();
	await expect.element(street.first()).not.toHaveAttribute("aria-invalid");
	await expect.element(street.last()).toHaveAttribute("aria-invalid", "true");
});

test("a checkbox shows the fields for another address", async () => {
	const addressToggle = "It is another one";
	const form = show(
		"billing",
		{},
		{ addressToggle, addressTitle: "Your invoice" },
	);
	const box = page.getByRole("checkbox", { name: addressToggle });
	await expect
		.element(page.getByRole("heading", { name: "Your invoice" }))
		.toBeVisible();
	// Until the box is ticked, the address fields and the Save button are hidden, and the toggle
	// is reported as false.
	await expect.element(field("Address*")).not.toBeVisible();
	await expect.element(page.getByText("Save")).not.toBeVisible();
	expect(form.getFieldsValue().addressToggle).toBe(false);
	await page.getByText(addressToggle).click();
	await expect.element(box).toBeChecked();
	await expect.element(field("Address*")).toBeVisible();
	await expect.element(page.getByText("Save")).toBeVisible();
	expect(form.getFieldsValue().addressToggle).toBe(true);
});

// `undefined` stands for a field that must be absent. In Spain, "select" for the province still
// gives a text input, whereas "select" for the state gives a list.
test.each([
	["it", { province: "select" }, { Province: "SELECT" }],
	["it", { province: "optional" }, { Province: "INPUT" }],
	["it", { province: "hidden" }, { Province: undefined }],
	[
		"es",
		{ province: "select", state: "optional" },
		{ Province: "INPUT", State: "INPUT" },
	],
	[
		"es",
		{ province: "hidden", state: "select" },
		{ Province: undefined, State: "SELECT" },
	],
] as const)(
	"in %s with %j an address has the fields %j",
	async (country, settings, fields) => {
		liveIn(country, settings);
		show("shipping");
		// Waits until the form is there, since a field that isn't rendered yet would look like a
		// hidden one.
		await expect.element(field("City*")).toBeVisible();
		for (const [name, tag] of Object.entries(fields))
			expect(field(name).query()?.tagName).toBe(tag);
	},
);

test("settings that come while the form is open turn a typed province into a choice", async () => {
	// Without address settings, the province starts as a text input, which the settings set below
	// replace with a list.
	liveIn("it", undefined);
	const form = show("shipping", {}, { prefix: "shipping" });
	await field("City*").fill("Bologna");
	// Typed in lower case with a trailing space, the province must still be matched to the option
	// "Bologna", whose value is "BO".
	await field("Province").fill("bologna ");
	context.countrySettings.set({ address: { province: "select" } });
	await expect.element(field("Province")).toHaveDisplayValue("Bologna");
	// The input is replaced while the customer is in it, so the new list has to take over the
	// focus.
	await expect.element(field("Province")).toHaveFocus();
	expect(form.getFieldsValue()).toMatchObject({
		town: "Bologna",
		province: "BO",
	});
});

test("of two invalid forms, the first one scrolls to its first fault", async () => {
	const scroller = newElement("div", { className: "overflow-scroll" });
	// The low height makes the two forms overflow, so there is something to scroll.
	scroller.style.height = "400px";
	const forms = [show("shipping"), show("billing")];
	// Appending moves the forms out of the body, where `show()` has put them, and keeps their
	// order.
	scroller.append(...forms.map(({ el }) => el));
	document.body.append(scroller);
	await expect.element(field("City*").last()).toBeInTheDocument();
	// Both forms are checked right after each other. If the second one could scroll too, it would
	// compete with the first for the position.
	forms[1]?.enableScrollToInvalidField(false);
	for (const form of forms) form.model.isValid();
	const [first] = scroller.querySelectorAll("[aria-invalid]");
	// Waits for the scrolling to begin and then for it to end, because a position measured on the
	// way would be wrong.
	await expect.poll(() => scroller.scrollTop).toBeGreaterThan(0);
	await new Promise((resolve) => setTimeout(resolve, SCROLL_MS));
	const { top = 0 } = first?.getBoundingClientRect() ?? {};
	// A precision of -1 accepts a difference of less than 5 pixels.
	expect(top).toBeCloseTo(env.SCROLL_PAN, -1);
});
