import { type FieldValues, setContent, TextField } from "paneworks";
import { closeKeyboard } from "platform/keyboard";
import { l } from "../../core/country/localizations";
import CoreFormView from "../../core/views/CoreFormView";
import order_claim_form from "./order_claim_form";

/** The keyboard opens after the dialog has moved in. */
const FOCUS_AFTER_MS = 300;

/** Asks for the number of an order. Its button and the Enter key raise "submit" (values). */
export default class OrderClaimFormView extends CoreFormView {
	#code = new TextField({
		field: "code",
		label: l("ORDERS->CLAIM_ORDER_CODE_PLACEHOLDER"),
		autocomplete: "off",
		inputmode: "numeric",
		accessoryBar: false,
		invalid: true,
	});

	constructor(options?: ConstructorParameters<typeof CoreFormView>[0]) {
		super(options);
		this.debounce("onSubmit");
	}

	override addClass(): string {
		return "order-claim-form";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, order_claim_form());
		this.showSubView("code", this.#code, ".js-code");
		this.#code.focus(FOCUS_AFTER_MS);
	}

	override onSubmit(values: FieldValues): void {
		closeKeyboard();
		this.trigger("submit", values);
	}
}
