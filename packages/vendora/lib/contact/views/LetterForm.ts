/*
 * Carries a letter from the filled-in fields to the saved model. On submit, the common values are
 * merged with those from the subclass's writeLetter(), the model checks them, and send() saves
 * them behind a cover. The flag #isSending spans the time from a valid submit to the answer and
 * blocks further submits in between. Subclasses place the fields, call showPrivacy() and say
 * thanks.
 */
import { type FieldValues, type FormViewOptions, TextField } from "paneworks";
import { closeKeyboard } from "platform/keyboard";
import { toBoolean } from "../../core/helpers/toBoolean";
import { isInStore } from "../../core/position/currentStore";
import type { Handlers } from "../../core/requests/promises";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreFormView from "../../core/views/CoreFormView";
import PrivacyCheck, { privacyText } from "../../core/views/PrivacyCheck";
import ContactUs, { type ContactUsAttributes } from "../ContactUs";
import type ContactUsReasons from "../ContactUsReasons";
import "./LetterForm.css";

export interface LetterFormOptions extends FormViewOptions {
	model: ContactUs;
	/** What a letter can be about. */
	collection?: ContactUsReasons;
	type?: string | null;
}

/**
 * The base of the forms that write to the shop. Nothing is sent before she says that she
 * has read the privacy policy, nor twice while it is on its way. Raises "success".
 */
export default abstract class LetterForm<
	Options extends LetterFormOptions = LetterFormOptions,
> extends CoreFormView<Options> {
	/**
	 * Only narrows the type. A real field would be initialized after super() and could replace the
	 * model with undefined.
	 */
	declare model: ContactUs;
	#isSending = false;

	constructor(options: Options) {
		super(options);
	}

	protected abstract writeLetter(values: FieldValues): ContactUsAttributes;

	/** What she reads once the shop has it. */
	protected abstract thank(): void;

	override defaults(): Partial<Options> {
		// this.options must be set before this is called, or the destructuring throws.
		const { model, collection } = this.options;
		return {
			...super.defaults(),
			model,
			collection,
		} as Partial<Options>;
	}

	override addClass(): string {
		return "contactus-form";
	}

	override getFieldsValue(): FieldValues {
		const values = super.getFieldsValue();
		// The checkbox value becomes a real boolean here, and send() turns it into text again for
		// the request.
		return { ...values, privacy: toBoolean(values.privacy) };
	}

	onPrivacyChange(value: unknown): void {
		this.$(".js-send").prop("disabled", !toBoolean(value));
	}

	override onSubmit(values: FieldValues): void {
		if (this.#isSending) return;
		// The subclass's values come last, so they replace the empty defaults of #describe().
		const letter = { ...this.#describe(), ...this.writeLetter(values) };
		this.model.set(letter);
		// Returns before the flag is set, so an invalid letter can be corrected and submitted
		// again.
		if (!this.model.isValid()) return;
		this.#isSending = true;
		closeKeyboard();
		sendCovered(
			(handlers) => this.send(handlers),
			() => {
				// Reset before the event and the thanks, so an error thrown there can't leave the
				// form locked.
				this.#isSending = false;
				this.trigger("success");
				this.thank();
			},
			() => {
				this.#isSending = false;
			},
		);
	}

	protected send(handlers: Handlers): void {
		const privacy = toBoolean(this.model.get("privacy")) ? "true" : "false";
		// onSubmit() has already validated the model, so the save skips the check.
		this.model.save({ privacy }, { validate: false, ...handlers });
	}

	protected showPrivacy(text: string, button: string): void {
		// Call this after the markup is in place, because the check goes into its ".js-privacy"
		// element.
		const privacy = new PrivacyCheck({ label: privacyText(text, button) });
		this.listenTo(privacy, "change", this.onPrivacyChange);
		this.showSubView("privacy", privacy, ".js-privacy");
	}

	/** What every letter says of itself. */
	#describe(): ContactUsAttributes {
		// The operator || also replaces an empty type with the generic one, which ?? would keep.
		// The origin is determined anew for each submit.
		return {
			orderNumber: "",
			productCode: "",
			productName: "",
			sentFrom: "",
			type: this.options.type || ContactUs.TYPE_GENERIC,
			origin: isInStore()
				? ContactUs.ORIGIN_APP_INSTORE
				: ContactUs.ORIGIN_APP_ECOMMERCE,
		};
	}
}

/** Written in sentences, which the phone's keyboard helps with. */
export function createMessageField(label: string): TextField {
	// Each call makes a new field, whose value goes by the name "message".
	return new TextField({
		field: "message",
		label,
		multiline: true,
		autocomplete: "off",
		autocapitalize: "sentences",
		autocorrect: true,
		spellcheck: true,
		invalid: true,
	});
}
