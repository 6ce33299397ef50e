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

/** She may move both switches, or one to and fro. */
const SAVE_WAIT_MS = 600;

/** Which letters a customer gets. Her choice is saved by itself. */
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
	/** What the shop doesn't know yet. */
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

	/** One request after the other: the last one counts, whichever answer is late. */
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

	/** Who leaves at once has still chosen. */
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

	/** What she sees is what the shop has, unless she has just moved something. */
	#showRecord(): void {
		if (!this.#isChanged && !this.#isSending) this.#form.fillFields();
	}
}
