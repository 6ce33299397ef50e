/*
 * Shows what one gift card pays and takes the card off the cart once the customer has confirmed. A
 * click passes through the question to the request, and the row stays as it is meanwhile. It
 * doesn't remove itself: the list drops it when the card leaves the collection.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { ask } from "../../core/device/ask";
import type { Money } from "../../core/helpers/money";
import { callBack } from "../../core/requests/promises";
import { sendCovered } from "../../core/requests/sendCovered";
import type GiftCard from "../../giftCards/GiftCard";
import { removeGiftCard } from "../changes/removeGiftCard";
import { writeMoney } from "./amounts";
import cart_gift_cards_list_item from "./cart_gift_cards_list_item";

interface CartGiftCardsListItemViewOptions extends BaseViewOptions {
	model: GiftCard;
}

/** A gift card that pays for the cart, with a button to remove it. */
export default class CartGiftCardsListItemView extends BaseView<CartGiftCardsListItemViewOptions> {
	declare model: GiftCard;

	constructor(options: CartGiftCardsListItemViewOptions) {
		super(options);
		this.debounce("onRemoveClick");
	}

	override addClass(): string {
		return "cart-gift-card-list-item";
	}

	override events(): EventTable {
		return { "click .js-remove": "onRemoveClick" };
	}

	override onRender(rendered: boolean): void {
		// The row is written once, so a later change of the card's amount doesn't show in it.
		if (rendered) return;
		const { code, amount } = this.model.attributes;
		const { value, currencyIso } = amount as Money;
		// The card lowers what is left to pay, so its amount is shown as negative: a value of 25
		// is written as -25.
		const paid = writeMoney({ value: -Number(value), currencyIso });
		// The view's own id keeps the element ids of several rows apart.
		const id = `gift-card-${this.cid}`;
		setContent(this.el, cart_gift_cards_list_item(id, String(code), paid));
	}

	onRemoveClick(): void {
		const title = l("CART_GIFT_CARD->REMOVE_TITLE");
		const message = l("CART_GIFT_CARD->REMOVE_MESSAGE");
		const buttonLabels = [
			l("CART_GIFT_CARD->REMOVE_CANCEL"),
			l("CART_GIFT_CARD->REMOVE_OK"),
		];
		ask({ title, message, buttonLabels }, (isConfirmed) => {
			if (isConfirmed) this.#remove();
		});
	}

	#remove(): void {
		const { model } = this;
		// The cart is taken from the context when the request is sent, not when the row is made.
		// `done` gets the outcome, whether the removal succeeds or fails.
		sendCovered((_handlers, done) =>
			callBack(removeGiftCard(context.cart, model), done),
		);
	}
}
