/*
 * Keeps one row for each gift card, in step with the collection's events. A row is stored under
 * the id of its card, which is how a removal finds it. Cards that are added or reset before the
 * first render need no handling, since that render draws what the collection holds by then.
 */
import { create } from "classbin";
import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import type GiftCard from "../../giftCards/GiftCard";
import type CartGiftCards from "../CartGiftCards";
import cart_gift_cards_list from "./cart_gift_cards_list";
import "./CartGiftCardsListView.css";

interface CartGiftCardsListViewOptions extends BaseViewOptions {
	collection: CartGiftCards;
}

/** The gift cards that pay for a part of the cart. It is hidden when there are none. */
export default class CartGiftCardsListView extends BaseView<CartGiftCardsListViewOptions> {
	declare collection: CartGiftCards;

	constructor(options: CartGiftCardsListViewOptions) {
		super(options);
		// Keeps an empty block from showing before the first render.
		this.el.hidden = true;
		const { collection } = this;
		this.listenTo(collection, "add", this.onGiftCardAdd);
		this.listenTo(collection, "remove", this.onGiftCardRemove);
		this.listenTo(collection, "reset", this.onGiftCardReset);
	}

	override addClass(): string {
		return "cart-gift-card-list";
	}

	override onRender(rendered: boolean): void {
		// The rows are made at the first render only. Afterwards the events add and remove them,
		// and making them here again would double the work.
		if (!rendered) {
			setContent(this.el, cart_gift_cards_list());
			this.renderCardGiftcards();
		}
		this.showHideGiftCardList();
	}

	showHideGiftCardList(): void {
		this.el.hidden = this.collection.length === 0;
	}

	renderCardGiftcards(): void {
		for (const card of this.collection.models) this.addGiftCard(card);
	}

	addGiftCard(model: GiftCard): void {
		const state = this.getState();
		const row = create("CartGiftCardsListItemView", { state, model });
		this.showSubView(String(model.id), row, ".js-list");
		this.showHideGiftCardList();
	}

	removeGiftCard(card: GiftCard): void {
		this.removeSubView(String(card.id));
		this.showHideGiftCardList();
	}

	onGiftCardAdd(card: GiftCard): void {
		if (this.rendered) this.addGiftCard(card);
	}

	onGiftCardRemove(card: GiftCard): void {
		this.removeGiftCard(card);
	}

	onGiftCardReset(): void {
		if (!this.rendered) return;
		// The old cards have already left the collection, so the names of their rows come from the
		// views. `Object.keys` gives a separate list, which stays whole while rows are removed.
		for (const name of Object.keys(this.views)) this.removeSubView(name);
		this.renderCardGiftcards();
		// A reset to no cards adds no row, so nothing else would hide the list.
		this.showHideGiftCardList();
	}
}
