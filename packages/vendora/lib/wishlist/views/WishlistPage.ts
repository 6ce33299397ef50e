import context from "ambientbox";
import { requireClass } from "classbin";
import type { Collection, EventTable } from "modelbase";
import { addContent, debounceTrailing } from "paneworks";
import type Category from "../../categories/Category";
import { l } from "../../core/country/localizations";
import { ask } from "../../core/device/ask";
import { isInStore } from "../../core/position/currentStore";
import { whenFetched } from "../../core/records/whenFetched";
import { sendCovered } from "../../core/requests/sendCovered";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import RefreshButtonView from "../../core/views/widgets/RefreshButtonView";
import type InStoreStocks from "../../products/InStoreStocks";
import type BaseWishlistProduct from "../BaseWishlistProduct";
import { chooseSize } from "../chooseSize";
import { retrySignIn } from "../fetchWishes";
import { groupWishes } from "../groupWishes";
import type LocalWishlist from "../LocalWishlist";
import type Wishlist from "../Wishlist";
import WishlistController from "../WishlistController";
import type WishlistProduct from "../WishlistProduct";
import { isInCategory } from "../wishes";
import { showTip } from "./showTip";
import WishlistEmptyView from "./WishlistEmptyView";
import WishlistHeaderView from "./WishlistHeaderView";
import WishlistListView from "./WishlistListView";
import wishlist_placeholder from "./wishlist_placeholder";
import "./WishlistPage.css";

type AnyWishlist = Wishlist | LocalWishlist;

interface Filters {
	/** Whether to show only the products that the store has in stock. */
	inStore: boolean;
}

export interface WishlistPageOptions extends CorePageOptions {
	/** The list of the account, or that of one category. */
	collection?: AnyWishlist;
	/** The list of the device, which is shown to guests. */
	collectionLocal?: LocalWishlist | null;
	collectionInStore?: InStoreStocks | null;
	/** For a category: the whole list. */
	parentCollection?: AnyWishlist | null;
	/** Whether to show categories when there are many products. */
	group?: boolean;
	title?: string;
	back?: boolean;
	filters?: Partial<Filters> | null;
}

/** The options of the library's event "update". */
interface Update {
	changes?: { added: BaseWishlistProduct[] };
}

/**
 * Products that are moved to the account arrive one by one. This long after the last one, the
 * page reads the stock of all of them together.
 */
const NEW_WISHES_MS = 300;

/** The number of products in a report to the analysts. */
const REPORTED = 10;

/**
 * The first page of the wishlist's tab, or the page of one category. A guest sees the list of
 * the device, and a customer that of the account.
 */
export default class WishlistPage extends CorePage<WishlistPageOptions> {
	override readonly isPrivate = false;
	override readonly isReady = true;
	readonly #parts = new ViewParts(this.cache.content);
	readonly filters: Filters;
	/** The rows of the list. Every change makes new ones. */
	#shown: Collection<BaseWishlistProduct | Category>;
	override readonly bar: MenuBarView;
	readonly #header: WishlistHeaderView;
	readonly #list: WishlistListView;
	readonly #emptyView: WishlistEmptyView;
	readonly #refreshButton: RefreshButtonView;
	readonly #refreshStocksLater = debounceTrailing(
		() => this.refreshInStoreCollection(),
		NEW_WISHES_MS,
	);

	constructor(options: WishlistPageOptions = {}) {
		super(options);
		const { back, collectionInStore, filters, group, title } = this.options;
		const state = this.getState();
		const collection = this.getCorrectCollection();
		this.filters = { ...this.defaultFilters(), ...filters };
		this.#shown = this.groupCollection(collection.models);
		this.bar = new MenuBarView({ state, title, back });
		this.#header = new WishlistHeaderView({
			state,
			group,
			collection,
			collectionInStore,
			inStore: this.filters.inStore,
		});
		this.#emptyView = new WishlistEmptyView({ state });
		this.#list = new WishlistListView({
			state,
			collection: this.#shown,
			collectionInStore,
			itemClass: "ui-list-item wishlist-list-item ruled",
			emptyView: this.#emptyView,
			headerView: this.#header,
		});
		this.#refreshButton = new RefreshButtonView({
			state,
			collection: collectionInStore ?? undefined,
			label: l("WISHLIST->REFRESH_STOCK"),
		});
		this.addSubView("navigationBarView", this.bar)
			.addSubView("headerView", this.#header)
			.addSubView("wishlistEmpty", this.#emptyView)
			.addSubView("listView", this.#list)
			.addSubView("refreshButtonView", this.#refreshButton);
		this.listenTo(this.#refreshButton, "click", this.onRefreshButtonClick);
		this.#followList();
		this.#followRecords();
		this.filter();
	}

	override getName(): string {
		return "wishlist";
	}

	override defaults(): Omit<WishlistPageOptions, "collection"> {
		return {
			...super.defaults(),
			autoScroll: false,
			collectionLocal: null,
			collectionInStore: null,
			parentCollection: null,
			group: true,
			title: l("WISHLIST->TITLE"),
			back: false,
			filters: null,
		};
	}

	defaultFilters(): Filters {
		return { inStore: false };
	}

	override addClass(): string {
		return "wishlist-page";
	}

	override events(): EventTable {
		return { "click .js-retry": "onRetry" };
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	/** Runs when the customer comes to the page by its tab. */
	onNavigate(): void {
		retrySignIn();
		whenFetched(context.collections.categories);
		this.#dropNameless();
		this.#report();
		if (isInStore()) this.refreshInStoreCollection();
		else showTip(this);
	}

	/** The rows may have changed while the page was covered. */
	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		this.#list.refresh();
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const { content } = this.cache;
		this.showSubView("listView", this.#list, content);
		this.showSubView("refreshButtonView", this.#refreshButton, content);
		addContent(content, wishlist_placeholder());
		this.#showState();
		return this;
	}

	/** Runs when the customer or another phone has changed the list, and after a sign-in. */
	onCollectionUpdate(_list: unknown, { changes }: Update): void {
		this.filter();
		const [added, another] = changes?.added ?? [];
		if (added && isInStore()) this.#refreshStocksLater();
		if (added && !another) this.onCollectionAdd(added);
	}

	/** Scrolls to the new product. When the list shows categories, nothing happens. */
	onCollectionAdd(wish: BaseWishlistProduct): void {
		this.#list.showItem(wish);
	}

	onLocatorInOut(): void {
		this.#list.resizeContainer();
		this.#showState();
		this.filter();
	}

	onInStoreSwitch(inStore: boolean): void {
		this.filter({ inStore });
	}

	onInStoreUpdate(): void {
		this.filter();
	}

	onLoginLogout(): void {
		this.hideLoadFailure();
		this.filter();
		this.#header.setCollection(this.getCorrectCollection());
	}

	/** Shows the failure when the list of the account can't be read, and there is no copy of it. */
	onAccountError(): void {
		if (this.#isKnown()) return;
		this.showLoadFailure();
	}

	onRetry(): void {
		this.hideLoadFailure();
		retrySignIn();
	}

	onRefreshButtonClick(): void {
		this.refreshInStoreCollection();
	}

	onListProductRemoveClick(wish: BaseWishlistProduct): void {
		this.removeProduct(wish);
	}

	onListProductClick(wish: BaseWishlistProduct): void {
		const report = { products: [wish] };
		requireClass("ProductsController").openProductPage(wish.id, {
			state: this.getState(),
			card: wish,
		});
		context.pubsub.trigger("analytics", "wishlist_product_click", report);
	}

	onListCategoryClick(category: Category): void {
		const parentCollection = this.getCorrectCollection();
		const { collectionInStore } = this.options;
		WishlistController.openProductsPage({
			state: this.getState(),
			collection: parentCollection.getNewWishlistFromCategory(
				String(category.id),
			),
			parentCollection,
			collectionInStore,
			title: category.get("name"),
			filters: { inStore: this.filters.inStore },
			group: false,
		});
	}

	onListAddToCartClick(wish: BaseWishlistProduct): void {
		if (!wish.hasSizeVariant) {
			this.onListChangeSizeClick(wish);
			return;
		}
		requireClass("ProductsController").addProductToCart({
			sku: wish.get("sku"),
			model: wish,
			analyticsEventName: "wishlist_add_to_cart",
		});
	}

	onListChangeSizeClick(wish: BaseWishlistProduct): void {
		chooseSize(wish);
	}

	onListAddToPickingListClick(wish: BaseWishlistProduct): void {
		requireClass("StorePickingController").addProduct({
			sku: String(wish.id),
			model: wish,
			analyticsEventName: "wishlist_picking",
		});
	}

	/** Adds a new product when it belongs to this category. */
	onParentCollectionAdd(wish: BaseWishlistProduct): void {
		const list = this.getCorrectCollection();
		const categoryId = list.getCategoryId();
		if (categoryId && isInCategory(wish, categoryId))
			list.add(wish as WishlistProduct);
	}

	/** Closes the page of a category when its last product was removed. */
	onParentCollectionRemove(wish: BaseWishlistProduct): void {
		const list = this.getCorrectCollection();
		list.remove(wish as WishlistProduct);
		if (list.length > 0) return;
		this.close();
	}

	removeProduct(wish: BaseWishlistProduct): void {
		const question = {
			title: l("WISHLIST->REMOVE_PRODUCT_TITLE"),
			message: l("WISHLIST->REMOVE_PRODUCT_MESSAGE"),
			buttonLabels: [
				l("WISHLIST->REMOVE_PRODUCT_CANCEL"),
				l("WISHLIST->REMOVE_PRODUCT_OK"),
			],
		};
		ask(question, (isConfirmed) => {
			if (!isConfirmed) return;
			sendCovered((_handlers, done) =>
				WishlistController.removeProduct({ sku: String(wish.id) }, done),
			);
		});
	}

	/** Shows all products, or in a store only those in stock there if the customer wants that. */
	filter(filters: Partial<Filters> = {}): this {
		Object.assign(this.filters, filters);
		const { collectionInStore: stocks } = this.options;
		const { models } = this.getCorrectCollection();
		const isNarrowed = this.filters.inStore && isInStore();
		const last = this.#shown;
		this.#shown = this.groupCollection(
			isNarrowed
				? models.filter(({ id }) => stocks?.get(id)?.isInStock())
				: models,
		);
		this.#list.setCollection(this.#shown);
		// The products are used again. They would keep the old list in memory.
		last.reset([], { silent: true });
		this.#showState();
		return this;
	}

	getCorrectCollection(): AnyWishlist {
		const { collection, collectionLocal } = this.options;
		const isGuest = !context.auth.isLoggedIn();
		const list = (isGuest && collectionLocal) || collection;
		if (!list) throw new Error("A wishlist's page needs a wishlist");
		return list;
	}

	groupCollection(
		wishes: readonly BaseWishlistProduct[],
	): Collection<BaseWishlistProduct | Category> {
		return groupWishes(wishes, this.options.group);
	}

	refreshInStoreCollection(): void {
		WishlistController.fetchInStoreStocks((error) => {
			if (error) context.pubsub.trigger("error", error);
		});
	}

	override onDestroy(): void {
		this.#refreshStocksLater.cancel();
		this.#shown.reset([], { silent: true });
		if (this.options.parentCollection)
			this.options.collection?.reset([], { silent: true });
		super.onDestroy();
	}

	#followList(): void {
		const { Events } = WishlistListView;
		const list = this.#list;
		this.listenTo(list, Events.Remove, this.onListProductRemoveClick);
		this.listenTo(list, Events.Product, this.onListProductClick);
		this.listenTo(list, Events.Category, this.onListCategoryClick);
		this.listenTo(list, Events.AddToCart, this.onListAddToCartClick);
		this.listenTo(
			list,
			Events.AddToPickingList,
			this.onListAddToPickingListClick,
		);
		this.listenTo(this.#header, "in-store:switch", this.onInStoreSwitch);
	}

	#followRecords(): void {
		const { collection, collectionLocal, collectionInStore, parentCollection } =
			this.options;
		const { collections, pubsub } = context;
		for (const list of [collection, collectionLocal]) {
			if (!list) continue;
			this.listenTo(list, "update reset", this.onCollectionUpdate);
			// Products raise "sync", too, and the list passes it on.
			this.listenTo(list, "sync", (source) => {
				if (source === list) this.#showState();
			});
		}
		if (collectionInStore)
			this.listenTo(
				collectionInStore,
				"sync reset error",
				this.onInStoreUpdate,
			);
		if (parentCollection) {
			this.listenTo(parentCollection, "add", this.onParentCollectionAdd);
			this.listenTo(parentCollection, "remove", this.onParentCollectionRemove);
		}
		if (collections.categories)
			this.listenTo(collections.categories, "reset", () => this.filter());
		this.listenTo(pubsub, "in:locator out:locator", this.onLocatorInOut);
		this.listenTo(pubsub, "auth:login auth:logout", this.onLoginLogout);
		const failures = "wishlist:error firebaseAuth:error";
		this.listenTo(pubsub, failures, this.onAccountError);
	}

	/** Whether it is known which products are saved. Until the account has answered, an empty list means nothing. */
	#isKnown(): boolean {
		const list = this.getCorrectCollection();
		const isCategory = list.getCategoryId() !== null;
		if (list.length > 0 || isCategory) return true;
		return !("fetched" in list) || list.fetched;
	}

	#showState(): void {
		const isKnown = this.#isKnown();
		if (isKnown) this.hideLoadFailure();
		this.#parts.show("cover", !isKnown);
		const isEmpty = isKnown && this.getCorrectCollection().length === 0;
		this.#emptyView.el.hidden = !isEmpty;
		this.#refreshButton.el.hidden = !isInStore();
	}

	/** Removes products without a text in any language, which can't be shown. */
	#dropNameless(): void {
		const { collectionLocal: list } = this.options;
		if (!list || context.auth.isLoggedIn()) return;
		for (const wish of [...list.models])
			if (wish.getCode() && !wish.hasTexts())
				list.removeProduct(String(wish.id));
	}

	#report(): void {
		const list = this.getCorrectCollection();
		const { pubsub } = context;
		pubsub.trigger("analytics", "wishlist_page");
		const tell = () => {
			const products = list.models.slice(0, REPORTED);
			const report = { products, listType: "wishlist" };
			pubsub.trigger("analytics", "wishlist_products", report);
		};
		if (!("fetched" in list) || list.fetched) tell();
		else this.listenToOnce(list, "sync", tell);
	}
}
