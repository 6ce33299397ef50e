/*
 * Shows a single field for the code and turns both ways of sending the form into one "check"
 * event. The form neither checks the code nor sends a request.
 */
import { type FormViewOptions, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import CoreFormView from "../../core/views/CoreFormView";
import type GiftCard from "../GiftCard";
import { giftcard_check_form } from "./giftcard_check";

interface FormGiftCardCheckViewOptions extends FormViewOptions {
	model: GiftCard;
}

/** Asks for the code of a gift card. The button and the Enter key raise "check". */
export default class FormGiftCardCheckView extends CoreFormView<FormGiftCardCheckViewOptions> {
	#code = new TextField({
		field: "code",
		label: l("GIFTCARD->GIFTCARD_CODE"),
		autocomplete: "off",
		invalid: true,
	});

	override addClass(): string {
		return "giftcard-check-form";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, giftcard_check_form());
		this.showSubView("code", this.#code, ".js-code");
	}

	override onSaveClick(): void {
		this.onCheckClick();
	}

	/**
	 * The event carries no values, so the listener has to read them from the form with
	 * getFieldsValue.
	 */
	onCheckClick(): void {
		this.trigger("check");
	}
}
