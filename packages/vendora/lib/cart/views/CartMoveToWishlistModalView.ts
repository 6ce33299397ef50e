import type { EventTable } from "modelbase";
import { ModalView, type ModalViewOptions, setContent } from "paneworks";
import cart_move_to_wishlist_modal from "./cart_move_to_wishlist_modal";
import "./CartMoveToWishlistModalView.css";

/** Whether to keep in the wishlist what leaves the cart; nothing when it stays. */
type MoveCallback = (isMoved: boolean | null) => void;

/**
 * Asks whether what leaves the cart goes into the wishlist. Raises "move", "delete" or
 * "cancel". A tap beside the sheet leaves it open.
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

	/** Calls back once: with null when the sheet goes without a choice. */
	static show(
		options: ModalViewOptions | MoveCallback,
		done: MoveCallback = () => {},
	): void {
		if (typeof options === "function") {
			CartMoveToWishlistModalView.show({}, options);
			return;
		}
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
		for (const content of this.cache.$content)
			setContent(content, cart_move_to_wishlist_modal());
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
