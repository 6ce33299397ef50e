/*
 * Lets the customer turn the user's `usePaypalToken` setting on or off with a two-position switch.
 * The model gives the starting position, and each "select" event rewrites the status text beside
 * the switch. Nothing here writes back to the model: the new setting leaves the form through
 * `getFieldsValue`, as a boolean.
 */
import {
	type FieldValues,
	type FormViewOptions,
	SwitchView,
	setContent,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { toBoolean } from "../../core/helpers/toBoolean";
import CoreFormView from "../../core/views/CoreFormView";
import ViewParts from "../../core/views/ViewParts";
import type User from "../User";
import form_payment_options from "./form_payment_options";

interface FormPaymentOptionsViewOptions extends FormViewOptions {
	model: User;
	payPalOptionTitle?: string;
	payPalOptionDescription?: string;
	activeOptionLabel?: string;
	deactiveOptionLabel?: string;
	disabled?: boolean;
	invalid?: boolean;
}

export default class FormPaymentOptionsView extends CoreFormView<FormPaymentOptionsViewOptions> {
	#parts = new ViewParts(this.el);
	#switch = new SwitchView({
		field: "usePaypalToken",
		label: this.options.payPalOptionTitle,
		buttons: [{ value: 0 }, { value: 1 }],
		selected: this.options.model.get("usePaypalToken") ? 1 : 0,
		disabled: this.options.disabled,
		invalid: this.options.invalid,
		addClass: "paypal-switch",
	});

	constructor(options: FormPaymentOptionsViewOptions) {
		super(options);
		// The switch is a private field, which exists only once `super` has returned, so the
		// listener can't be attached any earlier.
		this.listenTo(this.#switch, "select", this.updatePayPalLabel);
	}

	override defaults(): FormPaymentOptionsViewOptions {
		// `model` has no default of its own and is carried over from the options that were passed
		// in. The switch reads it for its starting position.
		const { model } = this.options;
		return {
			...super.defaults(),
			model,
			payPalOptionTitle: l("USER_PAYMENT_OPTIONS->PAYPAL_TITLE"),
			payPalOptionDescription: l("USER_PAYMENT_OPTIONS->PAYPAL_DESCRIPTION"),
			activeOptionLabel: l("USER_PAYMENT_OPTIONS->ACTIVE"),
			deactiveOptionLabel: l("USER_PAYMENT_OPTIONS->DEACTIVE"),
			disabled: false,
			invalid: false,
		};
	}

	override addClass(): string {
		return "paypal-options-form";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, form_payment_options(this.options));
		this.showSubView("payPalSwitch", this.#switch, ".js-switch");
		// "select" reports later choices only, so the first status text has to be written here.
		this.updatePayPalLabel();
	}

	updatePayPalLabel(): void {
		const { activeOptionLabel, deactiveOptionLabel } = this.options;
		const isActive = toBoolean(this.#switch.getValue());
		const label = isActive ? activeOptionLabel : deactiveOptionLabel;
		this.#parts.write("status", label ?? "");
	}

	override getFieldsValue(): FieldValues {
		// The switch holds 0 or 1, while the record holds a boolean: 1 is sent as `true`, 0 as
		// `false`.
		return { usePaypalToken: toBoolean(this.#switch.getValue()) };
	}
}
