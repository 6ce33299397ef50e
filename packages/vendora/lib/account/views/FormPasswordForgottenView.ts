/*
 * Renders one email field, filled in from the `email` option, which also sets the starting state
 * of the save button.
 */
import { setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreFormView, {
	type CoreFormViewOptions,
} from "../../core/views/CoreFormView";
import form_password_forgotten from "./form_password_forgotten";
import "./signIn.css";

interface FormPasswordForgottenOptions extends CoreFormViewOptions {
	email?: string;
}

/** Asks for the email address of the account. */
export default class FormPasswordForgottenView extends CoreFormView<FormPasswordForgottenOptions> {
	#email = new TextField({
		field: "email",
		type: "email",
		autocomplete: "username",
		placeholder: l("PASSWORD_FORGOTTEN->EMAIL_LABEL"),
		addClass: "email-text-field icon-text-field required",
		value: this.options.email,
	});

	override defaults(): FormPasswordForgottenOptions {
		return { ...super.defaults(), fillsPage: false };
	}

	override addClass(): string {
		return "password-forgotten-form";
	}

	override onRender(rendered: boolean): void {
		// A later render leaves the field, and what was typed in it, as it is.
		if (rendered) return;
		setContent(this.el, form_password_forgotten());
		this.showSubView("email", this.#email, ".js-fields");
		// A missing and an empty address count the same here: both turn into `false`.
		this.toggleSaveButton(Boolean(this.options.email));
	}
}
