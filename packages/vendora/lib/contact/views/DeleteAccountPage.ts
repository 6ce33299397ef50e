/*
 * Shows the form that closes an account, and leaves for the start of the tab when the form raises
 * "success". Unlike ContactUsPage, it doesn't load the reasons, because DeleteAccountForm falls
 * back to a fixed code when the collection lacks its reason.
 */
import { create } from "classbin";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type ContactUsReasons from "../ContactUsReasons";
import DeleteAccountForm from "./DeleteAccountForm";

export interface DeleteAccountPageOptions extends CorePageOptions {
	collection?: ContactUsReasons;
	type?: string | null;
}

/** Closes the customer's account, after a last message. */
export default class DeleteAccountPage extends CorePage<DeleteAccountPageOptions> {
	override readonly visitEvent = "deleteAccount";
	override bar = new CoreBarView({
		addClass: "settings-bar back-bar",
		title: l("DELETE_ACCOUNT->TITLE"),
	});
	#form = new DeleteAccountForm({
		...this.options,
		state: this.getState(),
		model: create("DeleteAccount"),
	});

	constructor(options?: DeleteAccountPageOptions) {
		super(options);
		this.listenToOnce(this.#form, "success", this.onSuccess);
	}

	override getName(): string {
		return "delete-account";
	}

	/**
	 * The same class as on ContactUsPage, so a change to its styles reaches both pages.
	 */
	override addClass(): string {
		return "contactus-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	/**
	 * Goes back to the first page of the tab, because the pages in between belong to the closed
	 * account, too.
	 */
	onSuccess(): void {
		// MessageForm raises "success" before it calls thank(), where the customer is signed out,
		// so this runs first. Without a state or a viewstack, nothing happens.
		const viewstack = this.getState()?.get("viewstack");
		viewstack?.popViewToIndex(0, { animated: true });
	}
}
