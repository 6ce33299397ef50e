import context from "ambientbox";
import type { EventTable } from "modelbase";
import {
	CheckboxField,
	type FieldValues,
	type FormViewOptions,
	SwitchView,
	setContent,
	TextField,
} from "paneworks";
import {
	getGiftcardMaxFreeAmount,
	getGiftcardMinFreeAmount,
} from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import { formatMoney } from "../../core/helpers/currency";
import dayjs from "../../core/helpers/dates";
import { readRecords } from "../../core/records/readRecords";
import CoreFormView from "../../core/views/CoreFormView";
import { toggleActive } from "../../core/views/toggleActive";
import ViewParts from "../../core/views/ViewParts";
import type GiftCard from "../GiftCard";
import { agreement, giftcard_buy_form } from "./giftcard_buy";
import { createPresentFields, isSentAtOnce, OPTIONAL } from "./presentFields";
import "./FormGiftCardBuyView.css";

interface FormGiftCardBuyViewOptions extends FormViewOptions {
	model: GiftCard;
}

/** An edit of these fields alone doesn't enable the button. */
const NOT_COUNTED = ["agreeCheck", "emailMessage"];

/** The value of the amount buttons while none is chosen. */
const NONE = 0;

/**
 * The form for a new gift card. Its button raises "add-to-cart" once the customer has agreed
 * to the rules and filled in something. The link to the rules raises "open-giftcard-faq".
 */
export default class FormGiftCardBuyView extends CoreFormView<FormGiftCardBuyViewOptions> {
	#amounts = new SwitchView({
		field: "amountSwitch",
		label: l("GIFTCARD->AMOUNT"),
		buttons: [{ value: NONE }],
		selected: NONE,
	});
	#ownAmount = new TextField({
		field: "amountText",
		label: l("GIFTCARD->CUSTOM_AMOUNT"),
		type: "tel",
		inputmode: "numeric",
		autocomplete: "off",
		invalid: true,
	});
	#agreement = new CheckboxField({
		field: "agreeCheck",
		label: agreement,
		trueValue: true,
		falseValue: false,
	});
	#present = createPresentFields();
	#isEdited = false;
	readonly #parts = new ViewParts(this.el);

	constructor(options: FormGiftCardBuyViewOptions) {
		super(options);
		this.debounce("onAddToCartClick");
		this.listenTo(this.#amounts, "select", () => this.#ownAmount.clear());
		this.listenTo(this.#agreement, "change", this.onAgreeChange);
		// At a first start on a slow line, the country's settings come while the form is open.
		this.listenTo(context.countrySettings, "change:giftcard", this.#offer);
	}

	override addClass(): string {
		return "giftcard-buy-form";
	}

	override events(): EventTable {
		return { "click .js-rules": "onRulesLinkClick" };
	}

	/** The form stays empty in a country without gift cards. */
	override onRender(rendered: boolean): void {
		if (rendered || !context.countrySettings.get("giftcard")) return;
		setContent(this.el, giftcard_buy_form());
		this.showSubView("amountSwitch", this.#amounts, ".js-amounts");
		this.showSubView("amountText", this.#ownAmount, ".js-own-amount");
		for (const field of this.#present)
			this.showSubView(field.getFieldName(), field, ".js-present");
		this.showSubView("agreeCheck", this.#agreement, ".js-agreement");
		this.#offer();
		this.requestAnimationFrame(() => this.#markOptional());
	}

	/**
	 * The values as the cart takes them. If the customer has both typed and chosen an amount, the
	 * typed one is used.
	 */
	override getFieldsValue(): FieldValues {
		const { amountSwitch, amountText, deliveryDate, ...values } =
			super.getFieldsValue();
		const amount = amountText
			? readAmount(String(amountText))
			: Number(amountSwitch || NONE);
		if (isSentAtOnce(deliveryDate)) return { ...values, amount };
		const day = dayjs(String(deliveryDate)).toHybrisString();
		return { ...values, amount, deliveryDate: day };
	}

	override onInputChange(event: { target: Element }): void {
		const { target } = event;
		if (target === this.#ownAmount.input) this.onCustomAmountInput();
		if (!NOT_COUNTED.includes(target.getAttribute("data-field") ?? ""))
			this.#isEdited = true;
		this.addToCartButtonStatus();
		super.onInputChange(event);
	}

	/** Typing an amount switches off the chosen one. */
	onCustomAmountInput(): void {
		this.#amounts.selectButton(NONE, { silent: true });
	}

	onAgreeChange(): void {
		this.addToCartButtonStatus();
		this.trigger("form-edit");
	}

	/** Enables or disables the button, and returns whether it is enabled. */
	addToCartButtonStatus(): boolean {
		const isEnabled = this.#isEdited && this.#agreement.getValue() === true;
		toggleActive(this.$(".js-add-to-cart"), isEnabled);
		return isEnabled;
	}

	override onSubmit(_values: FieldValues): void {
		if (this.addToCartButtonStatus()) this.onAddToCartClick();
	}

	onAddToCartClick(): void {
		this.trigger("add-to-cart");
	}

	onRulesLinkClick(event: JQuery.ClickEvent): void {
		event.preventDefault();
		this.trigger("open-giftcard-faq");
	}

	/** Shows the amounts on offer, and the limits of an amount that the customer types. */
	#offer(): void {
		const shown = this.#amounts.buttons.map(({ value }) => value);
		for (const offer of getOffers())
			if (!shown.includes(offer.value)) this.#amounts.addButton(offer);
		const range = getRange();
		const text = range && l("GIFTCARD->CUSTOM_AMOUNT_HEADER", range);
		this.#parts.write("range", text ?? "");
	}

	#markOptional(): void {
		for (const field of this.#present)
			if (OPTIONAL.includes(field.getFieldName()))
				field.label?.setAttribute(
					"data-content",
					l("GIFTCARD->OPTIONAL_FIELD"),
				);
	}
}

function getOffers() {
	const { thresholds } = context.countrySettings.get("giftcard") ?? {};
	return readRecords<{ value: number }>(thresholds).map(({ value }) => ({
		value,
		label: write(value),
	}));
}

function getRange(): { min: string; max: string } | undefined {
	const min = getGiftcardMinFreeAmount();
	const max = getGiftcardMaxFreeAmount();
	if (min === null || max === null) return undefined;
	return { min: write(min), max: write(max) };
}

function write(amount: number): string {
	return formatMoney(amount, { precision: 0 });
}

/** Reads an amount as customers type it: "€ 30,50" is 30.5, and "1.200" is 1200. */
function readAmount(text: string): number {
	const digits = text.replace(/[^\d.,]/g, "");
	const withoutThousands = digits.replace(/[.,](?=\d{3}(?!\d))/g, "");
	return Number(withoutThousands.replace(",", "."));
}
