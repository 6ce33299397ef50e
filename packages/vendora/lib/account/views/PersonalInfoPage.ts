import context from "ambientbox";
import { requireClass } from "classbin";
import { l } from "../../core/country/localizations";
import type { Handlers } from "../../core/requests/promises";
import CoreBarView from "../../core/views/bars/CoreBarView";
import EditPage, { type EditPageOptions } from "../../core/views/EditPage";
import { refreshAfter } from "../refreshUser";
import type User from "../User";
import FormPersonalInfoView from "./FormPersonalInfoView";

/** The customer's personal data: name, phone numbers, date of birth, stores and interests. */
export default class PersonalInfoPage extends EditPage<User> {
	override readonly keepsDraft = true;
	override readonly visitEvent = "myaccount_profile";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar",
		title: l("USER_PROFILE_INFO->TITLE"),
	});

	#form = this.follow(
		new FormPersonalInfoView({ state: this.getState(), model: this.model }),
	);

	constructor(options: EditPageOptions<User>) {
		super(options);
		const { originalModel } = options;
		// The customer can change the same data on another page of this kind, in another tab.
		this.listenTo(originalModel, "sync user:changed", () =>
			this.model.set(originalModel.attributes),
		);
	}

	override getName(): string {
		return "my_profile";
	}

	override addClass(): string {
		return "personal-info-page";
	}

	/** Sends only the changes: the shop may have newer values for the rest, from another device. */
	protected override send(handlers: Handlers): void {
		const changes = this.#form.getChanges();
		const { options } = this;
		// After a lost session, the next sign-in makes a new record.
		options.originalModel = context.user ?? options.originalModel;
		const { attributes } = options.originalModel;
		this.model.set({ ...attributes, ...changes }, { silent: true });
		super.send(handlers, changes);
	}

	protected override onFailed(failure: unknown): void {
		refreshAfter(failure, this.options.originalModel);
	}

	protected override onSaved(answer: unknown): void {
		super.onSaved(answer);
		this.options.originalModel.trigger("user:changed");
		requireClass("StoresController").setUserFavouriteStores();
	}
}
