import { l } from "../../core/country/localizations";
import { isUnclear } from "../../core/requests/failures";
import CoreBarView from "../../core/views/bars/CoreBarView";
import EditPage, { type EditPageOptions } from "../../core/views/EditPage";
import type UserPrivacy from "../UserPrivacy";
import FormUserPrivacyView from "./FormUserPrivacyView";

/** The customer's consents for each brand of the group. */
export default class UserPrivacyPage extends EditPage<UserPrivacy> {
	override readonly visitEvent = "myaccount_user_privacy";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar",
		title: l("USER_PRIVACY->TITLE"),
	});

	constructor(options: EditPageOptions<UserPrivacy>) {
		super(options);
		const { model } = this;
		this.follow(new FormUserPrivacyView({ state: this.getState(), model }));
	}

	override getName(): string {
		return "user_privacy";
	}

	override addClass(): string {
		return "user-privacy-page";
	}

	/** Reads the record to find out whether the shop has saved the answers. */
	protected override onFailed(failure: unknown): void {
		if (isUnclear(failure))
			this.options.originalModel.fetch({ network: "user:privacy" });
	}
}
