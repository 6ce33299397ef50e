import context from "ambientbox";
import type { Model } from "modelbase";
import type { FieldValues } from "paneworks";
import type CoreModel from "../records/CoreModel";
import { once } from "../requests/once";
import type { Handlers } from "../requests/promises";
import { sendCovered } from "../requests/sendCovered";
import { openSignIn } from "../signIn/user";
import type CoreFormView from "./CoreFormView";
import CorePage, { type CorePageOptions } from "./CorePage";

export interface EditPageOptions<T extends Model, Original extends Model = T>
	extends CorePageOptions {
	/** The copy that the form edits. */
	model: T;
	/** The record that gets the new values once they are saved. */
	originalModel: Original;
	/** A "large" page covers the whole app, and not its tab alone. */
	layout?: string;
}

/**
 * A page with a form that edits a copy of a record. When saving fails, the form keeps what was
 * typed. After success the original record gets the new values, and the page raises "saved"
 * (answer) and closes. A subclass makes its form and hands it to `follow`:
 *
 *     #form = this.follow(new FormAddressView({ model: this.model, … }));
 */
export default abstract class EditPage<
	T extends CoreModel = CoreModel,
	Options extends EditPageOptions<T, Model> = EditPageOptions<T>,
> extends CorePage<Options> {
	declare model: T;
	/** Whether the customer has edited something. */
	saveEnabled = false;
	#form: CoreFormView | undefined;
	readonly #sendOnce = once();

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered && this.#form)
			this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	/**
	 * Saves the values of the form, if the customer has edited something and they are valid. After a
	 * lost session, the customer signs in first. If another customer signs in, the page closes.
	 */
	onSave(): void {
		if (!this.saveEnabled) return;
		if (context.auth.isLoggedIn()) this.#saveOnce();
		else
			openSignIn({ guestSignIn: false }, (isSignedIn) => {
				if (isSignedIn && !this.isDestroyed()) this.#saveOnce();
			});
	}

	/** Shows the form, and saves what the customer changes in it. */
	protected follow<Form extends CoreFormView>(form: Form): Form {
		this.#form = form;
		this.listenTo(form, "form-edit", () => {
			this.saveEnabled = true;
		});
		this.listenTo(form, "save", () => this.onSave());
		return form;
	}

	/** The options for the record's `validate`. */
	protected checkOptions(): object {
		return {};
	}

	/** Sends all values of a new record, but only the fields of the form for an existing one. */
	protected send(handlers: Handlers, values: FieldValues): void {
		this.model.save(values, { validate: false, patch: true, ...handlers });
	}

	/**
	 * Called when saving has failed, before a toast tells the customer. A subclass can read the
	 * record again here.
	 */
	protected onFailed(_failure: unknown): void {}

	protected onSaved(answer: unknown): void {
		const { layout, originalModel } = this.options;
		originalModel.set(this.model.attributes);
		context.pubsub.trigger("notify", answer);
		this.trigger("saved", answer);
		const viewstack =
			layout === "large"
				? context.viewstack
				: this.getState()?.get("viewstack");
		viewstack?.popView(this, { animated: true });
	}

	#saveOnce(): void {
		const form = this.#form;
		if (form) this.#sendOnce((release) => this.#save(form, release));
	}

	/** After success `release` isn't called: the page closes, and must not save again. */
	#save(form: CoreFormView, release: () => void): void {
		this.closeKeyboard();
		const values = form.getFieldsValue();
		// Silent, because an event would fill the form again, and the customer would lose what was
		// typed meanwhile.
		this.model.set(values, { silent: true });
		if (!this.model.isValid(this.checkOptions())) {
			release();
			return;
		}
		sendCovered(
			(handlers) => this.send(handlers, values),
			(answer) => this.onSaved(answer),
			(failure) => {
				release();
				this.onFailed(failure);
			},
		);
	}
}
