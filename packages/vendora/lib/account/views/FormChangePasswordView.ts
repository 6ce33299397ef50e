/*
 * Builds the form for changing a password: the current one, the new one and, unless switched off,
 * the new one again. The fields are created with the labels that `defaults` supplies, and the
 * first render puts them into the template in that order. A password made by the shop fills the
 * first field, which is then hidden.
 */
import { type FormViewOptions, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreFormView from "../../core/views/CoreFormView";
import type Password from "../Password";
import form_change_password from "./form_change_password";
import {
	createPasswordField,
	getPasswordLabels,
	type PasswordLabels,
} from "./newPassword";
import "./FormChangePasswordView.css";

interface FormChangePasswordViewOptions
	extends FormViewOptions,
		Partial<PasswordLabels> {
	model: Password;
	/** A password made by the shop. The customer doesn't have to type it. */
	currentPassword?: string;
	/** Whether the new password must be typed twice. */
	passwordConfirmation?: boolean;
	labelCurrentPassword?: string;
	labelNewPassword?: string;
	labelCheckNewPassword?: string;
}

export default class FormChangePasswordView extends CoreFormView<FormChangePasswordViewOptions> {
	#current = new TextField({
		field: "currentPassword",
		type: "password",
		label: this.options.labelCurrentPassword,
		autocomplete: "current-password",
		value: this.options.currentPassword,
		invalid: true,
	});
	/**
	 * Passes on all the options because they include the texts from `getPasswordLabels`.
	 */
	#newPassword = createPasswordField(
		{ field: "newPassword", label: this.options.labelNewPassword },
		this.options,
	);
	/**
	 * Created in either case, but added to the form only if `passwordConfirmation` is on.
	 */
	#check = new TextField({
		field: "checkNewPassword",
		type: "password",
		label: this.options.labelCheckNewPassword,
		autocomplete: "new-password",
		invalid: true,
	});

	/**
	 * `model` is repeated because the type requires it. The password labels are spread last, so
	 * they win over an entry of the same name.
	 */
	override defaults(): FormChangePasswordViewOptions {
		const { model } = this.options;
		return {
			...super.defaults(),
			model,
			passwordConfirmation: true,
			labelCurrentPassword: l("USER_CHANGE_PASSWORD->CURRENT_PASSWORD"),
			labelNewPassword: l("USER_CHANGE_PASSWORD->NEW_PASSWORD"),
			labelCheckNewPassword: l("USER_CHANGE_PASSWORD->CHECK_NEW_PASSWORD"),
			...getPasswordLabels("USER_CHANGE_PASSWORD"),
		};
	}

	override addClass(): string {
		return "change-password-form";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const email = this.options.model.parent.get("email") ?? "";
		setContent(this.el, form_change_password({ email }));
		// Hidden, but still added below, so the form keeps the field with its preset value.
		// Without a preset password, `Boolean(undefined)` is false and the customer sees the
		// field.
		this.#current.el.hidden = Boolean(this.options.currentPassword);
		this.showSubView("currentPassword", this.#current, ".js-fields");
		this.showSubView("newPassword", this.#newPassword, ".js-fields");
		if (this.options.passwordConfirmation)
			this.showSubView("checkNewPassword", this.#check, ".js-fields");
	}
}
