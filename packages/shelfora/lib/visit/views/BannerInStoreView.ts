/*
 * Draws the home banner of a visit and keeps it up to date from the locator and the collections in
 * the context. Check-ins and a synced list of stores run the whole render again, which changes the
 * name and picture only for another store. Changes to the wishlist or the stock only rewrite the
 * count.
 */
import context from "ambientbox";
import { html, ImageView, setContent } from "paneworks";
import { BannerView, utils } from "vendora";
import { getStoreName } from "../../core/currentVisit";
import { l } from "../../core/texts";
import BannerInStoreExitButtonView from "./BannerInStoreExitButtonView";
import banner_in_store from "./banner_in_store";
import "./BannerInStoreView.css";

type BannerOptions = ConstructorParameters<typeof BannerView>[0];

/**
 * Welcomes the customer to the store, tells how many products of the wishlist it has, and has
 * the button to leave it.
 */
export default class BannerInStoreView extends BannerView {
	readonly #parts = new utils.ViewParts(this.el);
	readonly #image = new ImageView({ position: "top", size: "cover" });
	/** The store whose name and picture are shown. */
	#storeId: string | undefined;

	constructor(options: BannerOptions) {
		super(options);
		this.addImageView("imageView", this.#image);
		const { stores, wishlist, wishlistLocal, wishlistInStoreStocks } =
			context.collections;
		this.listenTo(context.locator, "in:locator", this.render);
		if (stores) this.listenTo(stores, "sync", this.render);
		if (wishlist) this.listenTo(wishlist, "update", this.onWishlistUpdate);
		if (wishlistLocal)
			this.listenTo(wishlistLocal, "update", this.onLocalWishlistUpdate);
		// Stays after the other listeners: without the stock collection, the constructor ends
		// here.
		if (!wishlistInStoreStocks) return;
		this.listenTo(wishlistInStoreStocks, "update", this.onInStoreStockUpdate);
		this.listenTo(
			wishlistInStoreStocks,
			"sync error reset",
			this.renderWishlistItems,
		);
	}

	override addClass(): string {
		const type = this.model.getText("type");
		return `banner-view banner-in-store ${type} instore-show`;
	}

	override events() {
		return { "click .js-wishlist-button": "wishlistButtonClick" };
	}

	/**
	 * Runs at each render. The markup and the subviews are made once; the part below them depends
	 * on the store.
	 */
	override onRender(rendered: boolean): void {
		if (!rendered) {
			setContent(this.el, banner_in_store());
			this.showSubView("imageView", this.#image, ".js-picture");
			const ExitButton = BannerInStoreExitButtonView;
			this.createSubView("exitButtonView", ExitButton, {}, ".js-picture");
			this.renderWishlistItems();
		}
		const storeId = utils.getStoreId();
		// With the list still empty, the remembered id stays undefined, so "1001" is drawn again
		// when the list comes. Once the store was found, further renders for "1001" stop here.
		if (storeId === this.#storeId) return;
		const { stores } = context.collections;
		const store = stores?.get(storeId);
		// At the start the list of stores comes later, and the banner is drawn again.
		this.#storeId = store && storeId;
		this.#welcome(getStoreName());
		const picture = store?.getFeaturedImage() ?? "";
		this.#image.setSource(picture);
		// While the stores are being fetched a picture may still come, so its place isn't marked
		// as empty yet.
		this.#parts.mark("picture", "empty", !picture && !stores?.fetching);
	}

	/**
	 * The name goes into the sentence as markup, so each language puts it where it belongs.
	 * Without a name, the sentence isn't shown with a gap in it.
	 */
	#welcome(storeName: string): void {
		const store = html`<span class="appbanner-instore-store-name">${storeName}</span>`;
		const text = l("HOME->INSTORE_WISHLIST_WELCOME", { store });
		this.#parts.writeIfAny("welcome", storeName && text);
	}

	/** Counts the saved sizes that the store has; hidden when there is none. */
	renderWishlistItems(): void {
		const { wishlistInStoreStocks: stocks } = context.collections;
		// Outside a store the count is 0, even if stocks are still in the collection.
		const quantity = utils.isInStore() ? (stocks?.length ?? 0) : 0;
		const key = "HOME->INSTORE_WISHLIST_PRODUCTS_QUANTITY";
		this.#parts.show("in-wishlist", quantity > 0);
		this.#parts.write("quantity", quantity ? l(key, { quantity }) : "");
	}

	wishlistButtonClick(): void {
		context.page.navigate("wishlist", { trigger: true });
	}

	onWishlistUpdate(): void {
		this.renderWishlistItems();
	}

	/**
	 * The list on the device matters only to a customer who isn't logged in.
	 */
	onLocalWishlistUpdate(): void {
		if (!context.auth.isLoggedIn()) this.renderWishlistItems();
	}

	onInStoreStockUpdate(): void {
		this.renderWishlistItems();
	}

	refresh(): void {
		this.#image.refresh();
	}

	override onChangeViewport(): void {
		this.refresh();
	}
}
