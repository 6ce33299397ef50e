/*
 * Connects a gift card model, the form for its code and the payment dialog. A submit of the form
 * leads to the balance check, and its success callback accepts the same model that the form was
 * built with.
 */
import { create } from "classbin";
import type { FieldValues } from "paneworks";
import PaymentModal, {
	type PaymentModalOptions,
} from "../../checkout/views/PaymentModal";
import { l } from "../../core/country/localizations";
import { checkBalance } from "../checkBalance";
import type GiftCard from "../GiftCard";
import FormGiftCardPayView from "./FormGiftCardPayView";

/** Asks for a gift card to pay with, and passes it to the caller if the shop knows it. */
export default class GiftCardModal extends PaymentModal<GiftCard> {
	override model = create("GiftCard");
	/**
	 * Has to stay below the model, because fields are initialised in order and the form takes
	 * this.model.
	 */
	#form = new FormGiftCardPayView({
		model: this.model,
		price: this.options.price,
	});

	constructor(options?: PaymentModalOptions<GiftCard>) {
		super(options);
		this.listenTo(this.#form, "submit", this.onSubmit);
	}

	override addClass(): string {
		return "gift-card-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// A repeated render keeps the form that is already in place.
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onSubmit(values: FieldValues): void {
		const { model } = this;
		checkBalance(model, values, () => {
			// The answer can come after the dialog was closed, and then the card must not be
			// accepted.
			if (!this.isDestroyed()) this.accept(model);
		});
	}

	protected override getTitle(): string {
		return l("GIFT_CARD->TITLE");
	}
}
