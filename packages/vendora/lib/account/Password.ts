/*
 * Checks a password change and sends it for the user who is given as parent. The address comes
 * from the parent's base URL and email, and sync sends every request as a patch, whichever method
 * was asked for.
 */
import { l } from "../core/country/localizations";
import CoreModel from "../core/records/CoreModel";
import { listFaults } from "../core/records/faults";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { isStrongPassword } from "./isStrongPassword";
import type User from "./User";

interface PasswordAttributes {
	currentPassword?: string;
	newPassword?: string;
	checkNewPassword?: string;
}

/** Changes the customer's password. */
export default class Password extends CoreModel<PasswordAttributes> {
	readonly parent: User;

	constructor(attributes?: PasswordAttributes, options?: { parent: User }) {
		super(attributes, { ...options });
		if (!options?.parent) throw new Error("Password require user model");
		// Set only after super has returned, so code that the base constructor runs can't use the
		// parent yet.
		this.parent = options.parent;
	}

	override url(): string {
		const { parent } = this;
		return (
			parent.composeBaseURL() + path`/users/${parent.get("email")}/password`
		);
	}

	override sync(
		_method: SyncMethod,
		model: this,
		options?: SyncOptions,
	): JQueryXHR {
		return super.sync("patch", model, options);
	}

	override validate(attributes: PasswordAttributes) {
		const { currentPassword, newPassword, checkNewPassword } = attributes;
		// A new password with an empty confirmation passes two entries for checkNewPassword, first
		// the missing one and then the mismatch. If both are undefined they are equal, and only
		// the first is passed.
		return listFaults(
			!currentPassword && ["currentPassword", l("PASSWORD->CURRENT_MANDATORY")],
			// No message: the field itself says what the password lacks.
			!this.validatePassword(newPassword) && ["newPassword", ""],
			!checkNewPassword && [
				"checkNewPassword",
				l("PASSWORD->PASSWORD_CONFIRMATION_MANDATORY"),
			],
			checkNewPassword !== newPassword && [
				"checkNewPassword",
				l("PASSWORD->PASSWORD_CONFIRMATION_INVALID"),
			],
		);
	}

	validatePassword(text?: string): boolean {
		return isStrongPassword(text);
	}
}
