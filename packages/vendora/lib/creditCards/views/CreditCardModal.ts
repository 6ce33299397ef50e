/*
 * Connects the card form to the payment dialog. The form raises "submit" with its values, which
 * are written to the record and checked there; a valid record is handed to `accept`, and an
 * invalid one leaves the dialog open.
 */
import { create } from "classbin";
import type { FieldValues } from "paneworks";
import PaymentModal, {
	type PaymentModalOptions,
} from "../../checkout/views/PaymentModal";
import { l } from "../../core/country/localizations";
import type CreditCardCyberSource from "../CreditCardCyberSource";
import CreditCardFormView from "./CreditCardFormView";

/** Asks for a card that pays once, and gives it to the caller. */
export default class CreditCardModal extends PaymentModal<CreditCardCyberSource> {
	override model = create("CreditCardCyberSource");
	/**
	 * This field must come after `model`, since fields are set in order. Form and dialog share one
	 * record, so the faults found by `isValid` are marked in the form.
	 */
	#form = new CreditCardFormView({
		model: this.model,
		price: this.options.price,
	});

	constructor(options?: PaymentModalOptions<CreditCardCyberSource>) {
		super(options);
		this.listenTo(this.#form, "submit", this.onSubmit);
	}

	override addClass(): string {
		return "credit-card-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onSubmit(card: FieldValues): void {
		this.model.set(card);
		if (this.model.isValid()) this.accept(this.model);
	}

	protected override getTitle(): string {
		return l("CREDIT_CARD->TITLE");
	}
}
