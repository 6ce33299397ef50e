import context from "ambientbox";
import { create, requireClass } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import { currentCountryIsItaly } from "../../core/country/countries";
import { isCancelled } from "../../core/requests/failures";
import type FooterForListView from "../../core/views/widgets/FooterForListView";
import type ProductsListItemView from "../../products/views/ProductsListItemView";
import { isInWishlist } from "../../wishlist/isInWishlist";
import { reportFirstPage, reportSelection } from "../reportResults";
import type SearchProduct from "../SearchProduct";
import type SearchProducts from "../SearchProducts";
import { measureGrid } from "./gridGeometry";
import "./ProductsListView.css";

interface ProductsListViewOptions extends ListViewOptions<SearchProduct> {
	collection: SearchProducts;
	analyticsScreenName?: string;
	analyticsList?: string;
}

/**
 * The number of cards that are kept ready before and after the visible ones. On a slow phone,
 * the customer can scroll faster than new cards are drawn.
 */
const READY_CARDS = 6;
/** For this time after a tap, no other card opens. */
const OPENING_MS = 500;

/** The products of a search, as a grid of cards. */
export default class ProductsListView extends ListView<
	ProductsListItemView,
	ProductsListViewOptions
> {
	#footer: FooterForListView;
	/** Whether the last further page failed. Then the list waits until the customer asks for it. */
	#hasFailed = false;
	/** The codes of products that are just being added to the wishlist or removed from it. */
	readonly #changing = new Set<string>();

	constructor(options: ProductsListViewOptions) {
		const footerView = create("FooterForListView");
		super({ ...options, footerView });
		this.#footer = footerView;
		this.addSubView("footer", footerView);
		this.listenTo(footerView, "retry", this.onRetry);
		this.listenTo(this.collection, "sync", this.onCollectionSync);
		this.listenTo(context.device, "changeViewport", this.onChangeViewport);
		this.listenToOnce(this.collection, "sync", () =>
			reportFirstPage(this.collection, this.options),
		);
	}

	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			...measureGrid(),
			itemClass: "products-list-item",
			placeholderCache: READY_CARDS,
			infinite: true,
			infiniteLoadingSize: 0,
		};
	}

	override addClass(): string {
		return "products-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<ProductsListItemView>,
	): ProductsListItemView {
		const { analyticsScreenName, analyticsList, itemWidth } = this.options;
		return create("ProductsListItemView", {
			...options,
			analyticsScreenName,
			analyticsList,
			itemWidth,
			showWishlistButton: true,
		});
	}

	/** Keeps the first visible row in its place when the device is turned. */
	onChangeViewport(): void {
		const { itemWidth, itemHeight, itemsPerRow } = this.options;
		const geometry = measureGrid();
		if (geometry.itemWidth === itemWidth) return;
		const first = Math.round(this.getViewStart() / itemHeight) * itemsPerRow;
		const row = Math.floor(first / geometry.itemsPerRow);
		Object.assign(this.options, geometry);
		for (const { view } of this.items) view?.setItemWidth(geometry.itemWidth);
		this.refresh();
		this.scrollTo(row && this.headerSize + row * geometry.itemHeight);
	}

	override shouldLoadMore(): boolean {
		return this.collection.moreToLoad && !this.#hasFailed;
	}

	override onLoadMore(done: () => void): void {
		this.#footer.showWaiting();
		this.collection.loadMore((failure) => {
			this.#hasFailed = Boolean(failure) && !isCancelled(failure);
			if (this.#hasFailed) this.#footer.showFailure();
			else this.#footer.showNothing();
			done();
		});
	}

	/** The button goes away. From the last product, screen readers and keys go on to the next ones. */
	onRetry(): void {
		const last = this.getItemAtIndex(this.getItemsCount() - 1)?.el;
		last
			?.querySelector<HTMLElement>(".row-button")
			?.focus({ preventScroll: true });
		this.#hasFailed = false;
		this.loadMore();
	}

	/** New results also end the failure of a further page. */
	onCollectionSync(): void {
		this.#hasFailed = false;
		this.#footer.showNothing();
	}

	override onSelectItem(
		{ view, element }: ListSelection<ProductsListItemView>,
		done: () => void,
	): void {
		const product = view.model as SearchProduct | undefined;
		if (!product || element.closest(".js-button-wishlist")) {
			if (product) this.#toggleWish(view, product);
			done();
			return;
		}
		reportSelection(this.collection, product);
		this.#open(product);
		setTimeout(done, OPENING_MS);
	}

	#open(product: SearchProduct): void {
		const { state } = this;
		if (product.isGiftCard() && currentCountryIsItaly()) {
			requireClass("GiftCardController").openGiftCardBuyPage(state);
			return;
		}
		const { analyticsScreenName, analyticsList } = this.options;
		const { algoliaIndexUsed, algoliaQueryID, seasonCode, season } =
			product.attributes;
		requireClass("ProductsController").openProductPage(product.id, {
			state,
			analyticsScreenName,
			analyticsList,
			algoliaIndexUsed,
			algoliaQueryID,
			seasonCode: seasonCode || season,
			card: product,
		});
	}

	/** The heart changes at once, and after the answer it shows what is in the wishlist. */
	#toggleWish(view: ProductsListItemView, model: SearchProduct): void {
		const controller = requireClass("WishlistController");
		const sku = String(model.get("code"));
		if (this.#changing.has(sku)) return;
		this.#changing.add(sku);
		const finish = () => {
			this.#changing.delete(sku);
			view.refreshWishlistButton();
		};
		const isWished = isInWishlist(sku);
		view.refreshWishlistButton(!isWished);
		if (isWished)
			controller.removeProduct({ sku, everySize: true }, (error) => {
				if (error) context.pubsub.trigger("error", error);
				finish();
			});
		else controller.addProduct({ sku, model, b2c: true }, finish);
	}
}
