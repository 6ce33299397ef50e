/*
 * Shows the code field with the price to pay, and hands the typed values to whoever listens for
 * "submit". The form itself sends no request and leaves the model alone.
 */
import {
	type FieldValues,
	type FormViewOptions,
	setContent,
	TextField,
} from "paneworks";
import { closeKeyboard } from "platform/keyboard";
import { l } from "../../core/country/localizations";
import CoreFormView from "../../core/views/CoreFormView";
import type GiftCard from "../GiftCard";
import gift_card_modal from "./gift_card_modal";
import "./FormGiftCardPayView.css";

interface FormGiftCardPayViewOptions extends FormViewOptions {
	model: GiftCard;
	/** The amount to pay, as a text. */
	price?: string | null;
}

/**
 * The wait before the code field gets the focus, in milliseconds.
 */
const FOCUS_WAIT_MS = 300;

/** Asks for the code of a gift card, and raises "submit" (values). */
export default class FormGiftCardPayView extends CoreFormView<FormGiftCardPayViewOptions> {
	#code = new TextField({
		field: "code",
		type: "tel",
		label: l("GIFT_CARD->CODE_PLACEHOLDER"),
		autocomplete: "off",
		invalid: true,
		accessoryBar: false,
	});

	constructor(options: FormGiftCardPayViewOptions) {
		super(options);
		// Keeps a quick double tap from raising "submit" twice for the same code.
		this.debounce("onSubmit");
	}

	override addClass(): string {
		return "gift-card-form";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, gift_card_modal(this.options));
		this.showSubView("codeTextField", this.#code, ".js-input-container");
		this.#code.focus(FOCUS_WAIT_MS);
	}

	override onSubmit(values: FieldValues): void {
		// The keyboard is told to close before the listeners run, so what they open doesn't have
		// to deal with it.
		closeKeyboard();
		this.trigger("submit", values);
	}
}
