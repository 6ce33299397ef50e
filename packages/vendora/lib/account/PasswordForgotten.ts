import CoreModel from "../core/records/CoreModel";

/** Asks the shop to send a link for a new password to an email address. */
export default class PasswordForgotten extends CoreModel<{ email?: string }> {
	override url(): string {
		return `${this.composeBaseURL()}/password/forgotten`;
	}
}
