import context from "ambientbox";
import { create } from "classbin";
import { debounceTrailing } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage from "../../core/views/CorePage";
import type { EditPageOptions } from "../../core/views/EditPage";
import { dropRefresh, refreshAfter } from "../refreshUser";
import User from "../User";
import FormNewsletterView from "./FormNewsletterView";

/** Waits for further moves of the switches, to send them in one request. */
const SAVE_WAIT_MS = 600;

/** The newsletters that the customer gets. Every choice is saved by itself. */
export default class NewsletterPage extends CorePage<EditPageOptions<User>> {
	declare model: User;
	override readonly visitEvent = "myaccount_newsletter";
	override bar = new CoreBarView({
		addClass: "form-bar back-bar",
		title: l("USER_NEWSLETTER->TITLE"),
	});
	#form = new FormNewsletterView({
		state: this.getState(),
		model: this.options.model,
	});
	#saveLater = debounceTrailing(() => this.save(), SAVE_WAIT_MS);
	/** Whether a switch was moved since the last request. */
	#isChanged = false;
	#isSending = false;

	constructor(options: EditPageOptions<User>) {
		super(options);
		this.listenTo(this.#form, "save", this.onSave);
		this.listenTo(this.model, "change", this.#showRecord);
	}

	override getName(): string {
		return "newsletter";
	}

	override addClass(): string {
		return "newsletter-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onSave(): void {
		this.#isChanged = true;
		this.#saveLater();
	}

	/** Sends one request at a time, so that the last choice is also the last one at the shop. */
	save(): void {
		const isHers = context.user === this.model;
		if (!this.#isChanged || this.#isSending || !isHers) return;
		const { email, firstName, lastName } = this.model.attributes;
		const user = create("User", { email, firstName, lastName });
		user.set(this.#form.getFieldsValue());
		const { newsletter, newsletterComfort } = user.attributes;
		this.#isChanged = false;
		if (!user.isValid({ action: User.USER_ACTION_NEWSLETTER })) {
			this.#showRecord();
			return;
		}
		this.#isSending = true;
		dropRefresh();
		user.save(null, {
			customAction: User.USER_ACTION_NEWSLETTER,
			network: "newsletter",
			validate: false,
			success: () =>
				this.#finish(() => this.model.set({ newsletter, newsletterComfort })),
			error: (_user, failure) =>
				this.#finish(() => {
					context.pubsub.trigger("error", failure);
					refreshAfter(failure, this.model);
				}),
		});
	}

	/** Saves a choice that was made just before the page closed. */
	override onDestroy(): void {
		this.#saveLater.cancel();
		this.save();
		super.onDestroy();
	}

	#finish(tell: () => void): void {
		this.#isSending = false;
		tell();
		this.#showRecord();
		this.save();
	}

	/** Shows the saved values, unless a choice is still on its way. */
	#showRecord(): void {
		if (!this.#isChanged && !this.#isSending) this.#form.fillFields();
	}
}
