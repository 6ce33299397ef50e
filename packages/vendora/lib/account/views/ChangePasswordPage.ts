/*
 * Shows the form for a new password and sends the change through the edit page it extends. The
 * constructor hands the form the page's state and record, plus the temporary password from the
 * settings if there is one. A failed request goes to `checkByPassword`, which decides how it ends;
 * after a save, `onSaved` wipes the passwords and lets the base class go on.
 */
import context from "ambientbox";
import type { FieldValues } from "paneworks";
import { l } from "../../core/country/localizations";
import type { Handlers } from "../../core/requests/promises";
import CoreBarView from "../../core/views/bars/CoreBarView";
import EditPage, { type EditPageOptions } from "../../core/views/EditPage";
import { checkByPassword } from "../checkByPassword";
import type Password from "../Password";
import type User from "../User";
import FormChangePasswordView from "./FormChangePasswordView";

type ChangePasswordPageOptions = EditPageOptions<Password, User>;

/** The setting that holds a password made by the shop, until the customer changes it. */
const TEMPORARY = "user_temp_password";

/** Changes the customer's password. */
export default class ChangePasswordPage extends EditPage<
	Password,
	ChangePasswordPageOptions
> {
	override readonly visitEvent = "myaccount_password_change";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar",
		title: l("USER_CHANGE_PASSWORD->TITLE"),
	});

	constructor(options: ChangePasswordPageOptions) {
		super(options);
		const currentPassword = context.settings.get<string>(TEMPORARY);
		const { model } = this;
		const state = this.getState();
		this.follow(new FormChangePasswordView({ state, model, currentPassword }));
	}

	override getName(): string {
		return "password_change";
	}

	override addClass(): string {
		return "change-password-page";
	}

	protected override send(handlers: Handlers, values: FieldValues): void {
		const { model } = this;
		const username = model.parent.get("email");
		const credentials = { username, password: model.get("newPassword") };
		// A failed request can still end as a success: if the check calls back without a fault,
		// the caller gets `success` with an empty answer.
		const error: Handlers["error"] = (_password, failure) =>
			checkByPassword(credentials, failure, (fault) =>
				fault ? handlers.error(model, fault) : handlers.success(model, {}),
			);
		// `error` stands after the spread so that it replaces the caller's handler.
		super.send({ ...handlers, error }, values);
	}

	/** Removes the old and the new password from the app's memory and storage. */
	protected override onSaved(answer: unknown): void {
		// The constructor reads this setting, so a value left here would fill the next form with
		// the old password.
		context.settings.remove(TEMPORARY);
		this.model.clear();
		super.onSaved(answer);
	}
}
