import context from "ambientbox";
import type { Model } from "modelbase";
import type { FieldValues } from "paneworks";
import type CoreModel from "../records/CoreModel";
import { once } from "../requests/once";
import type { Handlers } from "../requests/promises";
import { sendCovered } from "../requests/sendCovered";
import type CoreFormView from "./CoreFormView";
import CorePage, { type CorePageOptions } from "./CorePage";

export interface EditPageOptions<T extends Model, Original extends Model = T>
	extends CorePageOptions {
	/** The copy that the form edits. */
	model: T;
	/** Gets what was saved. */
	originalModel: Original;
	/** A "large" page lies over the whole app, and not on its tab alone. */
	layout?: string;
}

/**
 * A form for a copy of a record. What she typed stays when it can't be saved; once the
 * shop has it, the original gets it, the page raises "saved" (answer) and goes. A subclass
 * makes its form and hands it to `follow`:
 *
 *     #form = this.follow(new FormAddressView({ model: this.model, … }));
 */
export default abstract class EditPage<
	T extends CoreModel = CoreModel,
	Options extends EditPageOptions<T, Model> = EditPageOptions<T>,
> extends CorePage<Options> {
	declare model: T;
	/** Whether there is anything to send. */
	saveEnabled = false;
	#form: CoreFormView | undefined;
	readonly #sendOnce = once();

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered && this.#form)
			this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	/** Saves what the form has, if anything was edited and the record's own check allows it. */
	onSave(): void {
		const form = this.#form;
		if (form && this.saveEnabled)
			this.#sendOnce((release) => this.#save(form, release));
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

	/** What the record's check needs to know. */
	protected checkOptions(): object {
		return {};
	}

	/** A new record is sent whole, of one that is there what the form asks. */
	protected send(handlers: Handlers, values: FieldValues): void {
		this.model.save(values, { validate: false, patch: true, ...handlers });
	}

	/** The customer is told. Whoever can finds out here what the shop has. */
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

	/** After success the page goes, and sends nothing any more. */
	#save(form: CoreFormView, release: () => void): void {
		this.closeKeyboard();
		const values = form.getFieldsValue();
		// The form has them: filling it anew would undo what the customer changes meanwhile.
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
