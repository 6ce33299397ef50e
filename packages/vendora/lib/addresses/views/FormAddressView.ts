import context from "ambientbox";
import {
	type Content,
	type FieldValues,
	SelectField,
	type TextField,
} from "paneworks";
import { l } from "../../core/country/localizations";
import CoreFormView, {
	type CoreFormViewOptions,
} from "../../core/views/CoreFormView";
import ViewParts from "../../core/views/ViewParts";
import type Address from "../Address";
import {
	type AddressType,
	AddressTypes,
	CustomerTypes,
	Defaults,
} from "../addressValues";
import LocationsController from "../LocationsController";
import { createAddressFields } from "./addressFields";
import { buildAddressForm } from "./buildAddressForm";
import { INVOICE_FIELDS, NOT_ASKED, readAddress } from "./readAddress";
import { replaceRegions } from "./replaceRegions";
import "./FormAddressView.css";

export interface FormAddressViewOptions extends CoreFormViewOptions {
	model: Address;
	type?: AddressType;
	/** Keeps two forms of one page apart. The address must be created with the same prefix. */
	prefix?: string;
	/** Whether the form asks for a title of the address. */
	label?: boolean;
	email?: boolean;
	customerBillingType?: boolean;
	fiscalCode?: boolean;
	province?: boolean;
	saveButton?: boolean;
	/** The heading above the country. */
	addressTitle?: string;
	/** The label of a checkbox that shows and hides the fields from the street on. */
	addressToggle?: Content;
	addressToggleChecked?: boolean;
	canScrollToInvalidField?: boolean;
}

const HIDEABLE = [...INVOICE_FIELDS, "firstName", "lastName"] as const;

/**
 * The form for an address. It raises "form-edit" with every edit, and "save". The view that
 * made it saves the address.
 */
export default class FormAddressView extends CoreFormView<FormAddressViewOptions> {
	declare model: Address;
	readonly #parts = new ViewParts(this.el);

	constructor(options: FormAddressViewOptions) {
		super(options);
		const fields = createAddressFields(this.model, this.options);
		for (const [name, field] of Object.entries(fields))
			if (field) this.addSubView(name, field);
		const { customerBillingType, addressToggle } = fields;
		if (customerBillingType)
			this.listenTo(
				customerBillingType,
				"change",
				this.onCustomerBillingTypeChange,
			);
		if (addressToggle)
			this.listenTo(addressToggle, "change", this.onAddressToggleChange);
		this.listenTo(this.model, "change", this.render);
		this.listenTo(
			context.countrySettings,
			"change:address",
			this.onCountryChange,
		);
	}

	override defaults(): FormAddressViewOptions {
		const { model, type } = this.options;
		const { countrySettings } = context;
		const isBilling = type === AddressTypes.AddressTypeBilling;
		return {
			...super.defaults(),
			model,
			fillsPage: false,
			label: true,
			email: false,
			customerBillingType: isBilling,
			fiscalCode: isBilling,
			province: countrySettings.hasProvinces(),
			saveButton: true,
			addressToggleChecked: false,
			canScrollToInvalidField: true,
		};
	}

	override addClass(): string {
		return "address-form";
	}

	/**
	 * The fields render after the form, in the same frame. They are filled right after that, before
	 * anything can be typed.
	 */
	override onRender(rendered: boolean): void {
		if (!rendered) {
			buildAddressForm(this);
			this.customInputsForm(true);
		}
		queueMicrotask(() => {
			this.fillFields();
			this.customInputsForm();
		});
	}

	/** The style sheet writes the hints behind the labels. */
	override onAfterRender(): void {
		const hints = {
			line1: l("ADDRESSES->ADDRESS_LINE_1_DESCRIPTION"),
			line2: l("ADDRESSES->ADDRESS_LINE_2_DESCRIPTION"),
		};
		this.requestAnimationFrame(() => {
			for (const [name, hint] of Object.entries(hints))
				this.#text(name)?.label?.setAttribute("data-content", hint);
		});
	}

	/** Shows the fields that the chosen billing type needs, and hides the others. */
	customInputsForm(now = false): void {
		if (now) this.#showFieldsForType();
		else this.requestAnimationFrame(() => this.#showFieldsForType());
	}

	onCustomerBillingTypeChange(): void {
		this.customInputsForm();
	}

	/**
	 * The values by the names of the address, without the prefix. A list of choices that hasn't
	 * loaded gives no value, so the address keeps its own.
	 */
	override getFieldsValue(): FieldValues {
		const fields = super.getFieldsValue();
		for (const { el, options } of this.#selects())
			if (!el.querySelector("option:not([value=''])"))
				delete fields[options.field];
		return readAddress(fields, {
			type: this.options.type,
			prefix: this.getPrefix(),
			country: this.#getChoice("country"),
		});
	}

	/** If a list doesn't offer the value of the address, its field keeps the choice that it had. */
	override fillFields(trigger = false): this {
		const selects = this.#selects().map((view) => ({
			view,
			choice: view.options.selectedValue,
		}));
		super.fillFields(trigger);
		for (const { view, choice } of selects) {
			const select = view.el.querySelector("select");
			if (!select || select.selectedIndex >= 0) continue;
			view.setSelectedValue(choice);
			select.value = String(choice ?? "");
		}
		return this;
	}

	getPrefix(): string {
		const { prefix } = this.options;
		return prefix ? `${prefix}_` : "";
	}

	override invalidateField(name: string, message?: Content): void {
		super.invalidateField(this.getPrefix() + name, message);
	}

	override scrollToFirstInvalidField(name?: string): void {
		if (this.options.canScrollToInvalidField)
			super.scrollToFirstInvalidField(name && this.getPrefix() + name);
	}

	override scrollToInvalidField(field: HTMLElement | JQuery): void {
		if (this.options.canScrollToInvalidField) super.scrollToInvalidField(field);
	}

	/** For a page that checks two forms at once: only the first invalid one scrolls. */
	enableScrollToInvalidField(isEnabled: boolean): this {
		this.options.canScrollToInvalidField = isEnabled;
		return this;
	}

	/**
	 * At a first start on a slow line, the country's settings come while the form is open. Until the
	 * list of provinces is here, too, the customer can go on typing.
	 */
	onCountryChange(): void {
		LocationsController.fetchProvinces(context, (failure) => {
			if (!failure && !this.isDestroyed()) replaceRegions(this);
		});
	}

	onAddressToggleChange(isTicked: boolean): void {
		this.#parts.show("address", isTicked);
	}

	#showFieldsForType(): void {
		const type = this.#getChoice("customerBillingType");
		if (this.options.customerBillingType && !type) return;
		const hidden = type ? NOT_ASKED[type] : INVOICE_FIELDS;
		for (const name of HIDEABLE) {
			const field = this.getSubView(name);
			if (field) field.el.hidden = hidden?.includes(name) === true;
		}
		if (!type) return;
		const isPrivate = type === CustomerTypes.CustomerTypePrivate;
		const sdi = this.#text("sdi");
		sdi?.disabled(isPrivate);
		if (isPrivate) sdi?.setValue(Defaults.DefaultSDI, { silent: true });
		const code = this.#text("fiscalCode");
		code?.setLabel(
			l(isPrivate ? "ADDRESSES->FISCAL_CODE" : "ADDRESSES->VAT_CODE"),
		);
		code?.input?.setAttribute("inputmode", isPrivate ? "text" : "numeric");
	}

	#selects(): SelectField[] {
		return Object.values(this.views).filter(
			(view) => view instanceof SelectField,
		);
	}

	#text(name: string): TextField | undefined {
		return this.getSubView<TextField>(name);
	}

	/**
	 * A list field gets its choices one frame later. Until then this returns the option
	 * `selectedValue`.
	 */
	#getChoice(name: string): string {
		const field = this.getSubView<SelectField>(name);
		return String(field?.getValue() || (field?.options.selectedValue ?? ""));
	}
}
