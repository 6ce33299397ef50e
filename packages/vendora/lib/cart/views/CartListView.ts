import context from "ambientbox";
import { requireClass } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
	pushDialog,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { ask } from "../../core/device/ask";
import { cover } from "../../core/requests/covered";
import type { Callback } from "../../core/requests/promises";
import { isInWishlist } from "../../wishlist/isInWishlist";
import type Cart from "../Cart";
import type CartEntry from "../CartEntry";
import { findLine } from "../findLine";
import CartListItemView from "./CartListItemView";
import CartMoveToWishlistModalView from "./CartMoveToWishlistModalView";
import QuantityPickerView from "./QuantityPickerView";
import "./CartListView.css";

interface CartListViewOptions extends ListViewOptions<CartEntry> {
	cart: Cart;
}

/**
 * The number of rows that are kept above and below the visible ones. Most carts have fewer, so
 * all their rows stay built.
 */
const READY_LINES = 30;
/** The gap between the quantity and the panel that points at it. */
const PICKER_GAP_PX = 5;

/** The lines of the cart. A tap opens the product, or changes, removes or saves it. */
export default class CartListView extends ListView<
	CartListItemView,
	CartListViewOptions
> {
	readonly #cart: Cart;
	/** The lines whose products are being saved in the wishlist. Meanwhile another tap on the heart does nothing. */
	readonly #linesBeingSaved = new Set<CartEntry>();

	constructor(options: CartListViewOptions) {
		if (!options?.cart)
			throw new Error("Cart is mandatory for CartListItemView!");
		super(options);
		this.#cart = options.cart;
	}

	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			itemClass: "cart-list-item ruled",
			itemsPerRow: 1,
			placeholderCache: READY_LINES,
			itemHeight: CartListItemView.CART_LIST_ITEM_HEIGHT,
		};
	}

	override addClass(): string {
		return "cart-entries-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<CartListItemView>,
	): CartListItemView {
		return new CartListItemView({ ...options, cart: this.#cart });
	}

	override getListItemSizeAtIndexWithOptions(
		_index: number,
		{ model }: { model: CartEntry },
	): number {
		return CartListItemView.getSize(model);
	}

	override onSelectItem(
		{ view, element }: ListSelection<CartListItemView>,
		done: () => void,
	): void {
		const { model: line } = view ?? {};
		if (line) this.#handleTap(line, element);
		done();
	}

	/** Lays the list out again when a line needs another height than its row has. */
	followHeights(): void {
		this.requestAnimationFrame(() => {
			const { models = [] } = this.collection ?? {};
			if (!models.every((line, index) => this.#fits(line, index)))
				this.refresh();
		});
	}

	/** Saves the product in the wishlist, unless it is there already. */
	addWishlistProduct(line: CartEntry, done: Callback = () => {}): void {
		const { code: sku } = line.get("product") ?? {};
		if (isKept(line)) {
			done();
			return;
		}
		const analyticsEventName = "cart_wishlist_add" as const;
		const wish = { sku, model: line, b2c: true, analyticsEventName };
		const uncover = cover();
		requireClass("WishlistController").addProduct(wish, (error) => {
			uncover();
			done(error);
		});
	}

	/** Offers to move the product to the wishlist, unless it is there already or is a gift card. */
	removeProduct(line: CartEntry): void {
		if (line.isGiftcard() || isKept(line)) {
			confirmRemoval(() => this.#remove(line));
			return;
		}
		CartMoveToWishlistModalView.show((isMoved) => {
			if (isMoved) this.#move(line);
			else if (isMoved === false) this.#remove(line);
		});
	}

	openProductPage(line: CartEntry): void {
		const { code } = line.get("product") ?? {};
		if (!code || line.isGiftcard()) return;
		requireClass("ProductsController").openProductPage(code, {
			state: this.getState(),
			analyticsScreenName: "cart",
			analyticsList: "cart",
		});
	}

	/** Opens the panel right above the tapped quantity. */
	openQuantityPicker(line: CartEntry, element: Element): void {
		const { viewstack } = context;
		const { left } = element.getBoundingClientRect();
		const findTop = () => element.getBoundingClientRect().top - PICKER_GAP_PX;
		const picker = new QuantityPickerView({
			viewstack,
			quantity: line.get("quantity"),
			positionTop: findTop(),
			positionLeft: left - PICKER_GAP_PX,
			findTop,
		});
		this.listenToOnce(picker, "select", (quantity: string | number) =>
			this.#changeQuantity(line, Number(quantity)),
		);
		this.listenToOnce(picker, "pop", () => this.stopListening(picker));
		pushDialog(picker, viewstack);
	}

	#fits(line: CartEntry, index: number): boolean {
		const { top = 0, bottom = 0 } = this.getPositionAtIndex(index) ?? {};
		return bottom - top === CartListItemView.getSize(line);
	}

	#handleTap(line: CartEntry, element: Element): void {
		const quantity = element.closest(".js-quantity");
		if (element.closest(".js-wishlist")) this.#moveToWishlist(line);
		else if (element.closest(".js-remove")) this.removeProduct(line);
		else if (quantity) this.openQuantityPicker(line, quantity);
		else this.openProductPage(line);
	}

	#moveToWishlist(line: CartEntry): void {
		if (this.#linesBeingSaved.has(line)) return;
		this.#linesBeingSaved.add(line);
		this.addWishlistProduct(line, () => this.#linesBeingSaved.delete(line));
	}

	/** Removes the line only once its product is in the wishlist. The wishlist tells the customer if that fails. */
	#move(line: CartEntry): void {
		const uncover = cover();
		this.addWishlistProduct(line, (error) => {
			if (!error) this.#remove(line);
			uncover();
		});
	}

	#remove(line: CartEntry): void {
		const { pubsub } = context;
		const found = this.#find(line);
		if (!found) return;
		const uncover = cover();
		this.#cart.removeEntry(found.get("entryNumber"), (error) => {
			uncover();
			if (error) pubsub.trigger("error", error);
			else pubsub.trigger("analytics", "cart_remove", { products: [line] });
		});
	}

	/** A new quantity shows at once, so only a removal covers the app. */
	#changeQuantity(line: CartEntry, quantity: number): void {
		const { entryNumber, quantity: last = 0 } =
			this.#find(line)?.attributes ?? {};
		if (entryNumber === undefined) return;
		const uncover = cover(quantity === 0);
		this.#cart.addQuantityToEntry(entryNumber, quantity - last, (error) => {
			uncover();
			if (error) context.pubsub.trigger("error", error);
		});
	}

	/**
	 * Finds the line among the current ones. It may have another number since the customer tapped
	 * it, or be gone, and then nothing has to be changed.
	 */
	#find(line: CartEntry): CartEntry | undefined {
		return findLine(this.#cart.entries.models, line);
	}
}

function isKept(line: CartEntry): boolean {
	const { baseProduct = "", code } = line.get("product") ?? {};
	return isInWishlist(baseProduct, code);
}

function confirmRemoval(remove: () => void): void {
	const request = {
		title: l("CART->REMOVE_PRODUCT_TITLE"),
		message: l("CART->REMOVE_PRODUCT_MESSAGE"),
		buttonLabels: [
			l("CART->REMOVE_PRODUCT_CANCEL"),
			l("CART->REMOVE_PRODUCT_OK"),
		],
	};
	ask(request, (isConfirmed) => {
		if (isConfirmed) remove();
	});
}
