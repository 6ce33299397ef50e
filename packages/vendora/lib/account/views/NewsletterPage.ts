import context from "ambientbox";
import { create } from "classbin";
import { debounceTrailing } from "paneworks";
import { pick } from "underscore";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage from "../../core/views/CorePage";
import type { EditPageOptions } from "../../core/views/EditPage";
import { refreshAfter } from "../refreshUser";
import User from "../User";
import FormNewsletterView, {
	describeSubscriptions,
	type Newsletter,
	type Subscriptions,
} from "./FormNewsletterView";

/** Waits for further moves of the switches, to send them in one request. */
const SAVE_WAIT_MS = 600;

/** The newsletters that the customer gets. Every choice is saved at once, without a button. */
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
	/** The switches that were moved since the last request. */
	#changedSwitches = new Set<Newsletter>();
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

	onSave(name: Newsletter): void {
		this.#changedSwitches.add(name);
		this.#saveLater();
	}

	/**
	 * Sends one request at a time, so that the last choice is also the last one at the shop. A
	 * request has both newsletters, also the one that the customer hasn't changed here. The record
	 * is read first, because that one may have been changed on another device, or by a request
	 * whose answer got lost.
	 */
	save(): void {
		const isSignedIn = context.user === this.model;
		if (this.#changedSwitches.size === 0 || this.#isSending || !isSignedIn)
			return;
		const choice = pick(this.#form.getFieldsValue(), ...this.#changedSwitches);
		this.#changedSwitches.clear();
		this.#isSending = true;
		this.model.fetch({
			network: "newsletter",
			isAlone: true,
			success: () => this.#send(choice),
			error: (_user, failure) => this.#finish(failure),
		});
	}

	/** Saves a choice that was made just before the page closed. */
	override onDestroy(): void {
		this.#saveLater.cancel();
		this.save();
		super.onDestroy();
	}

	#send(choice: Subscriptions): void {
		const { email, firstName, lastName, ...known } = this.model.attributes;
		const { newsletter = false, newsletterComfort = false } = known;
		const subscriptions = { newsletter, newsletterComfort, ...choice };
		const user = create("User", { email, firstName, lastName });
		user.set(describeSubscriptions(subscriptions));
		if (!user.isValid({ action: User.USER_ACTION_NEWSLETTER })) {
			this.#finish();
			return;
		}
		user.save(null, {
			customAction: User.USER_ACTION_NEWSLETTER,
			network: "newsletter",
			validate: false,
			success: () => {
				this.model.set(subscriptions);
				this.#finish();
			},
			error: (_user, failure) => this.#finish(failure),
		});
	}

	#finish(failure?: unknown): void {
		this.#isSending = false;
		if (failure) {
			context.pubsub.trigger("error", failure);
			refreshAfter(failure, this.model);
		}
		this.#showRecord();
		this.save();
	}

	/** Shows the saved values, unless a choice isn't saved yet. */
	#showRecord(): void {
		if (this.#changedSwitches.size === 0 && !this.#isSending)
			this.#form.fillFields();
	}
}
