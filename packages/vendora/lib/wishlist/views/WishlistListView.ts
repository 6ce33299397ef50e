import { create } from "classbin";
import {
	debounceTrailing,
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import type Category from "../../categories/Category";
import type InStoreStocks from "../../products/InStoreStocks";
import type BaseWishlistProduct from "../BaseWishlistProduct";
import WishlistListItemView from "./WishlistListItemView";

type Entry = BaseWishlistProduct | Category;

interface WishlistListViewOptions extends ListViewOptions<Entry> {
	collectionInStore?: InStoreStocks | null;
}

const Events = {
	Remove: "remove",
	Category: "category",
	AddToCart: "addToCart",
	AddToPickingList: "addToPickingList",
	Product: "product",
} as const;

/** The event for each element that can be tapped. The first match counts. */
const TAPS: [selector: string, event: string][] = [
	[".js-remove", Events.Remove],
	[".js-category-mode", Events.Category],
	[".js-add-to-cart", Events.AddToCart],
	[".js-add-to-picking-list", Events.AddToPickingList],
];

/** The list ignores taps for this time after a tap. */
const TAP_MS = 300;
/** The rows are drawn again this long after the last of several changes. */
const CHANGES_MS = 300;

/**
 * The list of saved products or of their categories. A tap raises one of `Events` (record of the
 * row, tapped element).
 */
export default class WishlistListView extends ListView<
	WishlistListItemView,
	WishlistListViewOptions
> {
	static readonly Events = Events;
	static readonly WISHLIST_VIEW_MODE_LIST = "list";
	static readonly WISHLIST_VIEW_MODE_CATEGORY = "category";

	readonly #syncLater = debounceTrailing(() => this.sync(), CHANGES_MS);

	constructor(options: WishlistListViewOptions) {
		const footerView = create("FooterForListView");
		super({ ...options, footerView });
		this.addSubView("footerView", footerView);
	}

	override defaults(): ListViewOptions {
		const itemHeight = WishlistListItemView.getSize();
		return { ...super.defaults(), itemHeight };
	}

	override addClass(): string {
		return "wishlist-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<WishlistListItemView>,
	): WishlistListItemView {
		const { collectionInStore } = this.options;
		return new WishlistListItemView({ ...options, collectionInStore });
	}

	override getListItemSizeAtIndexWithOptions(
		_index: number,
		{ model }: { model: Entry },
	): number {
		return WishlistListItemView.getSize(model);
	}

	override onSelectItem(
		{ view, element }: ListSelection<WishlistListItemView>,
		done: () => void,
	): void {
		const [, event = Events.Product] =
			TAPS.find(([selector]) => element.closest(selector)) ?? [];
		if (view.model) this.trigger(event, view.model, element);
		setTimeout(done, TAP_MS);
	}

	/** Scrolls a record to the middle, unless it is in view. Waits until the list has drawn it. */
	showItem(record: Entry): void {
		setTimeout(() => {
			const { top } = this.#findPlace(record) ?? {};
			if (top === undefined || this.isDestroyed()) return;
			const room = this.getViewSize() - WishlistListItemView.getSize();
			const above = top - this.getViewStart();
			if (above < 0 || above > room)
				this.scrollTo(top + this.headerSize - room / 2, true);
		}, CHANGES_MS + TAP_MS);
	}

	/** The list keeps its scroll position. When it has no rows yet, it draws them without delay. */
	override onReset(): void {
		if (!this.rendered) return;
		if (this.rows.length > 0) this.#syncLater();
		else this.requestAnimationFrame(() => this.inFrame(() => this.sync()));
	}

	override onDestroy(): void {
		this.#syncLater.cancel();
		super.onDestroy();
	}

	#findPlace({ id }: Entry) {
		const models = this.collection?.models ?? [];
		return this.getPositionAtIndex(
			models.findIndex((shown) => shown.id === id),
		);
	}
}
