/*
 * Checks an email address, sends it to the shop and closes the page when the success answer comes.
 * The form's "save" event leads to onSave, which does nothing until an address was handed over or
 * the form was edited, and sends nothing unless the address is valid.
 */
import context from "ambientbox";
import { create } from "classbin";
import { l } from "../../core/country/localizations";
import { validator } from "../../core/helpers/validator";
import { readSuccess } from "../../core/requests/failures";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import FormPasswordForgottenView from "./FormPasswordForgottenView";

interface PasswordForgottenPageOptions extends CorePageOptions {
	/** The email address that was typed in the sign-in form. */
	email?: string;
}

/** Asks the shop for a link to a new password, and goes back to the sign-in. */
export default class PasswordForgottenPage extends CorePage<PasswordForgottenPageOptions> {
	override readonly isPrivate = false;
	override readonly visitEvent = "password_forgotten_page";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar pass-forgotten-bar",
		title: l("PASSWORD_FORGOTTEN->TITLE"),
	});
	/**
	 * Field initialisers run after super() has returned, so the options and the state are there,
	 * and the constructor can then listen to the form.
	 */
	#form = new FormPasswordForgottenView({
		state: this.getState(),
		email: this.options.email,
	});
	/** Whether there is anything to send. */
	saveEnabled = Boolean(this.options.email);

	constructor(options?: PasswordForgottenPageOptions) {
		super(options);
		this.debounce("onSave");
		this.listenTo(this.#form, "form-edit", this.onFormEdited);
		this.listenTo(this.#form, "save", () => this.onSave());
	}

	override getName(): string {
		return "forgotten-password";
	}

	override addClass(): string {
		return "password-forgotten-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onFormEdited(): void {
		// This stays true even if the field is emptied again; the email check in onSave deals with
		// that.
		this.saveEnabled = true;
	}

	onSave(): void {
		if (!this.saveEnabled) return;
		const { pubsub } = context;
		// A missing value becomes an empty text, not the word "undefined".
		const email = String(this.#form.getFieldsValue().email ?? "");
		if (!validator.isEmail(email)) {
			const message = l("PASSWORD_FORGOTTEN->ERROR_EMAIL_INVALID");
			pubsub.trigger("notify", message, { showIcon: false });
			return;
		}
		this.closeKeyboard();
		sendCovered(
			(handlers) => create("PasswordForgotten").save({ email }, handlers),
			(answer) => {
				const thanks = l("PASSWORD_FORGOTTEN->SUCCESS_MESSAGE");
				// The text read from the answer comes first; the translated thanks stand in when
				// it is empty or missing.
				pubsub.trigger("notify", readSuccess(answer) || thanks);
				pubsub.trigger("analytics", "password_forgotten_success");
				this.close();
			},
		);
	}
}
