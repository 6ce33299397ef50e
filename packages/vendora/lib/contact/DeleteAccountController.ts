import type { State } from "paneworks";
import ContactUsController, { openMessagePage } from "./ContactUsController";
import type { DeleteAccountPageOptions } from "./views/DeleteAccountPage";

/** Opens the page on which a customer closes the account. */
export default class DeleteAccountController {
	/** The page uses the same reasons as the contact form. */
	static fetchReasons = ContactUsController.fetchReasons;

	/** Calls back when the page has arrived. */
	static openDeleteAccountPage(
		state: State | undefined,
		options: DeleteAccountPageOptions = {},
		done?: () => void,
	): void {
		openMessagePage("DeleteAccountPage", state, options, done);
	}
}
