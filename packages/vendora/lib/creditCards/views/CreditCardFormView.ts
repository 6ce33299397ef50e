import { type FieldValues, setContent, TextField } from "paneworks";
import { closeKeyboard } from "platform/keyboard";
import { l } from "../../core/country/localizations";
import { rewriteInput, toDigits } from "../../core/helpers/rewriteInput";
import CoreFormView, {
	type CoreFormViewOptions,
} from "../../core/views/CoreFormView";
import type CreditCard from "../CreditCard";
import { findCardType, guessCardType, toGatewayCode } from "../cardTypes";
import credit_card_form from "./credit_card_form";
import {
	completeExpiry,
	formatCardNumber,
	formatExpiry,
	isWholeNumber,
} from "./typing";
import "./brandMark.css";
import "./CreditCardFormView.css";

interface CreditCardFormViewOptions extends CoreFormViewOptions {
	/** The faults that `validate` of this record finds are marked in the form. */
	model: CreditCard;
	/** The amount to pay, as a text. Without it the button says "Save". */
	price?: string | null;
}

const FOCUS_WAIT_MS = 300;
const WHOLE_DATE = 7;
const LONGEST_CODE = 4;

/** Types of cards whose brand mark has another name. */
const BRANDS: Record<string, string> = {
	"american-express": "amex",
	"visa-electron": "visa",
};

/**
 * The form for a card. It raises "submit" (values) with the card gateway's names for the
 * fields, and empties them when it closes.
 */
export default class CreditCardFormView extends CoreFormView<CreditCardFormViewOptions> {
	#number = createField({
		field: "card_number",
		label: l("CREDIT_CARD->CARD_NUMBER"),
		placeholder: "5100 0000 0000 0000",
		autocomplete: "cc-number",
		addClass: "card-number",
		type: "tel",
	});
	#forename = createField({
		field: "bill_to_forename",
		label: l("CREDIT_CARD->CART_FORENAME"),
		autocomplete: "cc-given-name",
		autocapitalize: "words",
	});
	#surname = createField({
		field: "bill_to_surname",
		label: l("CREDIT_CARD->CART_SURNAME"),
		autocomplete: "cc-family-name",
		autocapitalize: "words",
	});
	#expiry = createField({
		field: "card_expiry_date",
		label: l("CREDIT_CARD->EXPIRATION_DATE"),
		placeholder: "01-2000",
		autocomplete: "cc-exp",
		type: "tel",
	});
	#code = createField({
		field: "card_cvn",
		label: l("CREDIT_CARD->CARD_CVC"),
		autocomplete: "cc-csc",
		addClass: "cvv",
		type: "tel",
		inputmode: "numeric",
	});

	constructor(options: CreditCardFormViewOptions) {
		super(options);
		this.debounce("onSubmit");
		this.#code.textFieldAttributes.maxlength = LONGEST_CODE;
		this.listenTo(this.#expiry, "blur", () =>
			this.#expiry.setValue(completeExpiry(this.#expiry.getValue() ?? "")),
		);
	}

	/** The name that the analysts know. */
	getName(): string {
		return "checkout_creditcard";
	}

	override defaults(): CreditCardFormViewOptions {
		const { model } = this.options;
		return { ...super.defaults(), model, price: null };
	}

	override addClass(): string {
		return "credit-card-form";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, credit_card_form(this.options));
		this.showSubView("cardNumber", this.#number, ".js-fields");
		this.showSubView("holderForename", this.#forename, ".js-fields");
		this.showSubView("holderSurname", this.#surname, ".js-fields");
		this.showSubView("expire", this.#expiry, ".js-pair");
		this.showSubView("cvv", this.#code, ".js-pair");
		this.#number.focus(FOCUS_WAIT_MS);
	}

	/**
	 * The expiry date is completed when the customer leaves its field. The Enter key submits the
	 * form before that, so the date is completed here, too.
	 */
	override getFieldsValue(): FieldValues {
		const values = super.getFieldsValue();
		const card_number = toDigits(String(values.card_number));
		const card_type = toGatewayCode(findCardType(card_number));
		const card_expiry_date = completeExpiry(String(values.card_expiry_date));
		const card_cvn = toDigits(String(values.card_cvn));
		return { ...values, card_number, card_expiry_date, card_cvn, card_type };
	}

	override onSubmit(values: FieldValues): void {
		closeKeyboard();
		this.trigger("submit", values);
	}

	override onInputChange(event: JQuery.TriggeredEvent): void {
		super.onInputChange(event);
		const { inputType = "" } = (event.originalEvent ?? {}) as InputEvent;
		const isTyped = inputType.startsWith("insert");
		if (event.target === this.#number.input) this.onChangeCreditCard(isTyped);
		if (event.target === this.#expiry.input) this.onChangeExpire(isTyped);
	}

	/** A complete number moves the focus to the name. */
	onChangeCreditCard(isTyped: boolean): void {
		const text = write(this.#number, formatCardNumber);
		const { type = "" } = guessCardType(toDigits(text)) ?? {};
		this.onCreditCardTypeChange(BRANDS[type] ?? type);
		if (isTyped && isWholeNumber(text)) this.#forename.focus();
	}

	onCreditCardTypeChange(brand: string): void {
		for (const mark of this.$(".brand-mark"))
			mark.classList.toggle("active", mark.dataset.type === brand);
	}

	onChangeExpire(isTyped: boolean): void {
		const text = write(this.#expiry, formatExpiry);
		if (isTyped && text.length === WHOLE_DATE) this.#code.focus();
	}

	override onDestroy(): void {
		for (const field of [this.#number, this.#expiry, this.#code]) field.clear();
		super.onDestroy();
	}
}

function createField(
	options: ConstructorParameters<typeof TextField>[0],
): TextField {
	return new TextField({ invalid: true, accessoryBar: false, ...options });
}

/** Rewrites the text of a field, and gives the new one. */
function write(field: TextField, format: (text: string) => string): string {
	rewriteInput(field.input, format);
	return field.getValue() ?? "";
}
