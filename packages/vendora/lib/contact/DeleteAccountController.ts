import type { State } from "paneworks";
import ContactUsController, { openLetterPage } from "./ContactUsController";
import type { DeleteAccountPageOptions } from "./views/DeleteAccountPage";

/** Opens the page on which a customer closes her account. */
export default class DeleteAccountController {
	/** The same as for any other letter. */
	static fetchReasons = ContactUsController.fetchReasons;

	/** Calls back once the page stands. */
	static openDeleteAccountPage(
		state: State | null | undefined,
		options: DeleteAccountPageOptions = {},
		done?: () => void,
	): void {
		openLetterPage("DeleteAccountPage", state, options, done);
	}
}
