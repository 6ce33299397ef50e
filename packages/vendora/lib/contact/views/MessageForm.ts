/*
 * Takes a message from the form's fields to the server for ContactUsForm and DeleteAccountForm.
 * onSubmit() merges the common values with those of describeMessage(), lets the model check them
 * and hands send() to sendCovered(). After success it raises the event and then calls thank();
 * after a failure it releases the form for another try. Subclasses render the markup first and
 * then call showPrivacy(), whose checkbox controls the send button.
 */
import { type FieldValues, type FormViewOptions, TextField } from "paneworks";
import { closeKeyboard } from "platform/keyboard";
import { toBoolean } from "../../core/helpers/toBoolean";
import { isInStore } from "../../core/position/currentStore";
import { once } from "../../core/requests/once";
import type { Handlers } from "../../core/requests/promises";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreFormView from "../../core/views/CoreFormView";
import PrivacyCheck, { privacyText } from "../../core/views/PrivacyCheck";
import ViewParts from "../../core/views/ViewParts";
import ContactUs, { type ContactUsAttributes } from "../ContactUs";
import type ContactUsReasons from "../ContactUsReasons";
import "./MessageForm.css";

export interface MessageFormOptions extends FormViewOptions {
	model: ContactUs;
	/** The reasons to choose from. */
	collection?: ContactUsReasons;
	type?: string | null;
}

/**
 * The base of the forms that write to customer service. The button works once the box for
 * the privacy policy is ticked. Raises "success" when the message was sent.
 */
export default abstract class MessageForm<
	Options extends MessageFormOptions = MessageFormOptions,
> extends CoreFormView<Options> {
	declare model: ContactUs;
	/**
	 * Initialized after super(), when this.el exists.
	 */
	protected readonly parts = new ViewParts(this.el);
	readonly #sendOnce = once();

	constructor(options: Options) {
		super(options);
	}

	protected abstract describeMessage(values: FieldValues): ContactUsAttributes;

	/** Tells the customer that the message has arrived. */
	protected abstract thank(): void;

	override defaults(): Partial<Options> {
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
		return { ...values, privacy: toBoolean(values.privacy) };
	}

	onPrivacyChange(value: unknown): void {
		const isDisabled = !toBoolean(value);
		// In HTML, the mere presence of "disabled" blocks a button, even with an empty value. So
		// "" disables it, and null stands for no attribute.
		this.parts.setAttribute("send", "disabled", isDisabled ? "" : null);
	}

	override onSubmit(values: FieldValues): void {
		this.#sendOnce((release) => {
			// Later values win: the productCode from ContactUsForm, for example, replaces the
			// empty one of #describe(). The model is set before the check, because isValid() looks
			// at the model and not at the fields.
			this.model.set({ ...this.#describe(), ...this.describeMessage(values) });
			if (!this.model.isValid()) {
				// Without this, a message with a mistake would keep its hold on #sendOnce, though
				// nothing was sent.
				release();
				return;
			}
			closeKeyboard();
			sendCovered(
				(handlers) => this.send(handlers),
				() => {
					// The order matters to DeleteAccountForm: its page reacts to the event, and
					// thank() then signs the customer out.
					this.trigger("success");
					this.thank();
				},
				release,
			);
		});
	}

	/**
	 * DeleteAccountForm overrides this with checks of its own and calls it for the actual request,
	 * up to twice for one submit. It must therefore bear being repeated with the same model.
	 */
	protected send(handlers: Handlers): void {
		const privacy = toBoolean(this.model.get("privacy")) ? "true" : "false";
		// Validation is off because onSubmit() has done it. The privacy value is saved as the text
		// "true" or "false".
		this.model.save({ privacy }, { validate: false, ...handlers });
	}

	protected showPrivacy(text: string, button: string): void {
		const privacy = new PrivacyCheck({ label: privacyText(text, button) });
		this.listenTo(privacy, "change", this.onPrivacyChange);
		this.showSubView("privacy", privacy, ".js-privacy");
	}

	/** The values that every message has. */
	#describe(): ContactUsAttributes {
		// These are fallbacks for fields that a subclass leaves out. An empty type counts as
		// missing, because of the ||.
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

/** A field for whole sentences, with the phone's help for writing them. */
export function createMessageField(label: string): TextField {
	// DeleteAccountForm reads the attribute "message" back from the model to put a title before
	// it, so the field name must stay the same there.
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
