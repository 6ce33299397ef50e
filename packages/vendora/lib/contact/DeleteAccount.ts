/*
 * Reuses the contact message for closing an account, with another address and fewer checks. The
 * user's id is read when the address is composed.
 */
import { l } from "../core/country/localizations";
import { toBoolean } from "../core/helpers/toBoolean";
import { isMissing, listFaults } from "../core/records/faults";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import ContactUs, { type ContactUsAttributes } from "./ContactUs";

/** The message with which a signed-in customer closes the account. */
export default class DeleteAccount extends ContactUs {
	override url(): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/deletion`;
	}

	/**
	 * Replaces the checks of `ContactUs` instead of adding to them, so name, surname, email and
	 * reason may be missing here.
	 */
	override validate({ message, privacy }: ContactUsAttributes) {
		const mandatory = l("DELETE_ACCOUNT->FIELD_MANDATORY");
		return listFaults(
			isMissing(message) && ["message", mandatory],
			!toBoolean(privacy) && ["privacy", mandatory],
		);
	}
}
