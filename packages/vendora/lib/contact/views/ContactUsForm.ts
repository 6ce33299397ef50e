/*
 * Collects a customer's name, email, reason and message, and turns them into the attributes that
 * MessageForm saves. MessageForm drives the sending and calls describeMessage() and thank() here.
 * The chosen reason decides whether an order number is asked for: a change of the subject goes
 * through onChangeSubject() to #askForOrder(), which switches the field and the notice about
 * returns together. The select field and describeMessage() share the reasons in
 * options.collection.
 */
import context from "ambientbox";
import type { Model } from "modelbase";
import {
	type FieldValues,
	SelectField,
	setContent,
	TextField,
} from "paneworks";
import { l } from "../../core/country/localizations";
import type { ContactUsAttributes } from "../ContactUs";
import contactus_form from "./contactus_form";
import MessageForm, {
	createMessageField,
	type MessageFormOptions,
} from "./MessageForm";

interface ContactUsFormOptions extends MessageFormOptions {
	/** The product that the message is about. */
	productCode?: string | null;
	productName?: string | null;
}

/** The code of the reason "returns and refunds". */
const RETURNS = "8";

/** The key under which the analytics keep the name of the last screen. */
const LAST_SCREEN = "contact-us-last-page-visited";

/** The contact form. */
export default class ContactUsForm extends MessageForm<ContactUsFormOptions> {
	/** Read now, because the customer may visit other screens before the message is sent. */
	#sentFrom = context.cache.get<string>(LAST_SCREEN) ?? "";
	#personFields = [
		new TextField({
			field: "name",
			label: l("CONTACTUS->FIRST_NAME"),
			autocomplete: "given-name",
			autocapitalize: "words",
			invalid: true,
		}),
		new TextField({
			field: "surname",
			label: l("CONTACTUS->LAST_NAME"),
			autocomplete: "family-name",
			autocapitalize: "words",
			invalid: true,
		}),
		new TextField({
			field: "email",
			type: "email",
			label: l("CONTACTUS->EMAIL"),
			autocomplete: "email",
			invalid: true,
		}),
	];
	/**
	 * Field initializers run after super() has returned, so this.options can be read here.
	 */
	#subject = new SelectField({
		field: "subjectCode",
		label: l("CONTACTUS->SUBJECT"),
		firstOptionEmpty: true,
		collection: this.options.collection,
		invalid: true,
	});
	#orderNumber = new TextField({
		field: "orderNumber",
		label: l("CONTACTUS->ORDER_NUMBER"),
		inputmode: "numeric",
		autocomplete: "off",
		invalid: true,
	});

	constructor(options: ContactUsFormOptions) {
		super(options);
		this.#subject.fieldAttributes.autocomplete = "off";
		this.listenTo(this.#subject, "change", this.onChangeSubject);
	}

	override onRender(rendered: boolean): void {
		// The message field is created below, so a second pass would put a new, empty one in place
		// of the customer's text.
		if (rendered) return;
		setContent(this.el, contactus_form(this.options));
		for (const field of this.#personFields)
			this.showSubView(field.getFieldName(), field, ".js-writer");
		this.showSubView("subject", this.#subject, ".js-writer");
		this.showSubView("orderNumber", this.#orderNumber, ".js-message");
		const message = createMessageField(l("CONTACTUS->MESSAGE"));
		this.showSubView("message", message, ".js-message");
		this.showPrivacy(
			l("CONTACTUS->PRIVACY"),
			l("CONTACTUS->PRIVACY_POLICY_BUTTON"),
		);
		this.#askForOrder(false);
	}

	/** A return needs the number of the order. */
	onChangeSubject(reason?: Model | null): void {
		// String() lets a numeric code match, too: 8 becomes "8". Without a reason it gives
		// "undefined", which counts as no return.
		const isReturn = String(reason?.get("code")) === RETURNS;
		this.requestAnimationFrame(() => this.#askForOrder(isReturn));
	}

	protected override describeMessage(values: FieldValues): ContactUsAttributes {
		const { collection, productCode, productName } = this.options;
		const reason = collection?.get(String(values.subjectCode));
		// The spread comes first, so the derived values below win over fields of the same name.
		// Without a matching reason, the subject is an empty text.
		return {
			...values,
			subject: reason?.get("description") ?? "",
			productCode: productCode ?? "",
			productName: productName ?? "",
			sentFrom: this.#sentFrom,
		};
	}

	protected override thank(): void {
		context.pubsub.trigger("notify", l("CONTACTUS->MESSAGE_SUCCESS"));
	}

	#askForOrder(isAsked: boolean): void {
		this.#orderNumber.el.hidden = !isAsked;
		this.parts.show("returns", isAsked);
		if (isAsked) return;
		// A number typed for a return must not stay behind in the hidden field when the customer
		// then picks another reason.
		this.#orderNumber.clear();
		const { input } = this.#orderNumber;
		// Reports the emptied input to the form, as if the customer had edited it.
		if (input) this.onInputChange({ target: input });
	}
}
