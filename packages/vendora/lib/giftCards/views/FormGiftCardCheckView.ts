import {
	type FieldValues,
	type FormViewOptions,
	setContent,
	TextField,
} from "paneworks";
import { l } from "../../core/country/localizations";
import CoreFormView from "../../core/views/CoreFormView";
import { wake } from "../../core/views/wake";
import type GiftCard from "../GiftCard";
import { giftcard_check_form } from "./giftcard_check";
import "../../core/views/pageForm.css";

interface FormGiftCardCheckViewOptions extends FormViewOptions {
	model: GiftCard;
}

/** The code of a gift card. Raises "check" once something was typed. */
export default class FormGiftCardCheckView extends CoreFormView<FormGiftCardCheckViewOptions> {
	#code = new TextField({
		field: "code",
		label: l("GIFTCARD->GIFTCARD_CODE"),
		autocomplete: "off",
		invalid: true,
	});
	#isEdited = false;

	constructor(options: FormGiftCardCheckViewOptions) {
		super(options);
		this.debounce("onCheckClick");
	}

	override defaults(): FormGiftCardCheckViewOptions {
		const { model } = this.options;
		return { ...super.defaults(), model, scrollPan: env.SCROLL_PAN };
	}

	override addClass(): string {
		return `${super.addClass()} giftcard-check-form page-form`;
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, giftcard_check_form());
		this.showSubView("code", this.#code, ".js-code");
	}

	override onInputChange(event: { target: Element }): void {
		super.onInputChange(event);
		this.#isEdited = true;
		wake(this.$(".js-check"), true);
	}

	override onSubmit(_values: FieldValues): void {
		if (this.#isEdited) this.onCheckClick();
	}

	onCheckClick(): void {
		this.trigger("check");
	}
}
