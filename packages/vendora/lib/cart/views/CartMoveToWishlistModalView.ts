import type { EventTable } from "modelbase";
import { ModalView, type ModalViewOptions, setContent } from "paneworks";
import { type Optional, readOptional } from "../../core/helpers/readOptional";
import cart_move_to_wishlist_modal from "./cart_move_to_wishlist_modal";
import "./CartMoveToWishlistModalView.css";

/** True to move the product to the wishlist, false to remove it, null to leave it in the cart. */
type MoveCallback = (isMoved: boolean | null) => void;

/**
 * Asks whether a product that is removed from the cart goes into the wishlist. Raises "move",
 * "delete" or "cancel". A tap beside the sheet leaves it open.
 */
export default class CartMoveToWishlistModalView extends ModalView<
	ModalViewOptions,
	Parameters<MoveCallback>
> {
	constructor(options?: ModalViewOptions) {
		super(options);
		this.debounce("onClose");
		this.debounce("onMoveToWishlistClick");
		this.debounce("onDeleteClick");
	}

	static show(...args: Optional<ModalViewOptions, MoveCallback>): void {
		const [options, done] = readOptional(args);
		const modal = new CartMoveToWishlistModalView(options);
		modal.open((isMoved = null) => done(isMoved));
	}

	override defaults(): ModalViewOptions {
		return { ...super.defaults(), buttons: {}, scroll: false };
	}

	override addClass(): string {
		return "cart-move-to-wishlist-modal sheet";
	}

	override events(): EventTable {
		return {
			"click .js-close": "onClose",
			"click .js-move": "onMoveToWishlistClick",
			"click .js-delete": "onDeleteClick",
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		setContent(this.cache.content, cart_move_to_wishlist_modal());
		return this;
	}

	override onClose(event?: JQuery.TriggeredEvent): void {
		this.trigger("cancel");
		super.onClose(event);
	}

	onMoveToWishlistClick(): void {
		this.trigger("move");
		this.answer(true);
		this.close();
	}

	onDeleteClick(): void {
		this.trigger("delete");
		this.answer(false);
		this.close();
	}
}
