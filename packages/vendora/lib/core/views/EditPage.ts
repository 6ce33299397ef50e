import context from "ambientbox";
import type { Model } from "modelbase";
import type CoreModel from "../records/CoreModel";
import { sendCovered } from "../requests/sendCovered";
import type CoreFormView from "./CoreFormView";
import CorePage, { type CorePageOptions } from "./CorePage";

export interface EditPageOptions<T extends Model> extends CorePageOptions {
	/** The copy that the form edits. */
	model: T;
	/** Gets what was saved. */
	originalModel: T;
}

/**
 * A form for a copy of a record. Its form raises "form-edit" and "save". Raises "saved",
 * and goes, once the shop has what she typed.
 */
export default abstract class EditPage<
	T extends CoreModel,
	Options extends EditPageOptions<T> = EditPageOptions<T>,
> extends CorePage<Options> {
	declare model: T;
	/** Whether there is anything to send. */
	saveEnabled = false;

	/** Made by the subclass, which also gives it its place. */
	protected follow(form: CoreFormView): void {
		this.debounce("onSave");
		this.listenTo(form, "form-edit", () => {
			this.saveEnabled = true;
		});
		this.listenTo(form, "save", () => this.onSave(form));
	}

	/** What the record's check needs to know. */
	protected checkOptions(): object {
		return {};
	}

	onSave(form: CoreFormView): void {
		if (!this.saveEnabled) return;
		const { pubsub } = context;
		const { model } = this;
		this.closeKeyboard();
		const values = form.getFieldsValue();
		model.set(values);
		if (!model.isValid(this.checkOptions())) return;
		sendCovered(
			(handlers) =>
				model.save(values, { validate: false, patch: true, ...handlers }),
			(answer) => {
				this.options.originalModel.set(model.attributes);
				pubsub.trigger("notify", answer);
				this.trigger("saved");
				this.getState()?.get("viewstack")?.popView(this, { animated: true });
			},
		);
	}
}
