/*
 * Draws one row of the wishlist and reuses it for whichever record the list puts in it: a saved
 * product, a category, or nothing, which leaves the row transparent. `onShowModel` takes the
 * product's price and reads it after a short stay in view, while `onRender` fills the template
 * through `ViewParts`. Prices and stock have their own render methods, because events of the sales
 * period, the locator and the stock collection refresh them without drawing the whole row. Both
 * the next record and the end of the row give up the price.
 */
import context from "ambientbox";
import {
	ImageView,
	ListItemView,
	type ListItemViewOptions,
	setContent,
} from "paneworks";
import type Category from "../../categories/Category";
import { isSalesPricePeriod } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import { isInStore } from "../../core/position/currentStore";
import ViewParts from "../../core/views/ViewParts";
import type InStoreStocks from "../../products/InStoreStocks";
import type ProductPrice from "../../products/ProductPrice";
import { takesRequests } from "../../stores/takesRequests";
import BaseWishlistProduct from "../BaseWishlistProduct";
import wishlist_list_item from "./wishlist_list_item";
import "./WishlistListItemView.css";

interface WishlistListItemViewOptions
	extends ListItemViewOptions<BaseWishlistProduct | Category> {
	collectionInStore?: InStoreStocks | null;
}

const PRODUCT_PX = 200;
const CATEGORY_PX = 60;
const PICTURE = { width: 100, height: 150 };

/** A row that stays in view for this time reads its price. One that only passes by doesn't. */
const PRICE_DELAY_MS = 300;

/** A saved product with its buttons, or a category with the number of saved products in it. */
export default class WishlistListItemView extends ListItemView<
	BaseWishlistProduct | Category,
	WishlistListItemViewOptions
> {
	readonly #parts = new ViewParts(this.el);
	readonly #image = new ImageView({ size: "cover", viewport: PICTURE });
	#price: ProductPrice | null = null;
	#priceTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(options: WishlistListItemViewOptions) {
		super(options);
		const { locator, pubsub } = context;
		const { collectionInStore } = this.options;
		this.listenTo(pubsub, "change:sales", this.renderPrice);
		if (locator)
			this.listenTo(locator, "in:locator out:locator", this.renderStock);
		if (collectionInStore)
			this.listenTo(collectionInStore, "sync reset error", this.renderStock);
	}

	/** The height of the row for a record, or for none. */
	static getSize(model?: BaseWishlistProduct | Category): number {
		// An undefined model counts as a product, so `getSize()` gives 200, which the list takes
		// as its default row height.
		const isProduct = !model || model instanceof BaseWishlistProduct;
		return isProduct ? PRODUCT_PX : CATEGORY_PX;
	}

	/** Follows the price only while the row shows the product. */
	override onShowModel(model?: BaseWishlistProduct | Category): void {
		// Must run before `#price` is replaced, otherwise the old price would stay followed and
		// its timer could still fetch it.
		this.#releasePrice();
		const price =
			model instanceof BaseWishlistProduct ? model.getPrice() : null;
		this.#price = price;
		if (!price) return;
		this.follow(price, "change", this.renderPrice);
		this.#priceTimer = setTimeout(() => {
			// A row that gets its next record after 100 ms has its timer cleared at that point, so
			// the passed product causes no fetch. A price that is already followed isn't fetched
			// again.
			if (!price.isFollowed()) price.fetch();
		}, PRICE_DELAY_MS);
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		const { el, model } = this;
		const isProduct = model instanceof BaseWishlistProduct;
		const isCategory = model !== undefined && !isProduct;
		const parts = this.#parts;
		el.style.opacity = model ? "1" : "0";
		// Both pairs of classes are set on each render, since a reused row may have shown the
		// other kind before. The list looks for `js-category-mode` to tell a tap on a category
		// from one on a product.
		for (const name of ["product-mode", "js-product-mode"])
			el.classList.toggle(name, isProduct);
		for (const name of ["category-mode", "js-category-mode"])
			el.classList.toggle(name, isCategory);
		parts.show("product", isProduct);
		parts.show("category", isCategory);
		if (isProduct) this.#renderProduct(model);
		else if (model) this.renderCategory(model);
	}

	renderPrice(): void {
		const price = this.#price;
		const parts = this.#parts;
		parts.show("prices", Boolean(price?.getSellingPrice()));
		// A category or an empty row has no price. The prices are hidden by then, so nothing of
		// the last product shows.
		if (!price) return;
		const { salesPrice = 0, isSpecialPrice = false } = price.attributes;
		const isReduced = price.isDiscountedPrice();
		// A sale needs both the period and a sales price above 0. It wins over the special price:
		// with `salesPrice` 50 in the period, `special-price` stays off even if `isSpecialPrice`
		// is true.
		const isSale = isSalesPricePeriod() && salesPrice > 0;
		parts.mark("prices", "reduced", isReduced);
		parts.write("full-price", price.getFormattedOriginalPrice());
		parts.writeIfAny(
			"selling-price",
			isReduced ? price.getFormattedSellingPrice() : null,
		);
		parts.mark("selling-price", "sales-price", isSale);
		parts.mark("selling-price", "special-price", isSpecialPrice && !isSale);
	}

	/** Outside of a store there is the cart button. In a store, a text or a button tells how to get the size. */
	renderStock(): void {
		const { model, options } = this;
		// The locator and stock events also reach rows that show a category or nothing.
		if (!(model instanceof BaseWishlistProduct)) return;
		const isHere = isInStore();
		const { collectionInStore: stocks } = options;
		const stock = stocks?.get(model.id);
		// The stores have stock of sizes only.
		const isKnown = !model.hasSizeVariant || stocks?.fetched !== false;
		// `stock` is undefined when the stores list nothing for this id, which counts as not in
		// stock.
		const isInStock = isHere && stock?.isInStock() === true;
		const isOnDisplay = isInStock && stock?.isInStore() === true;
		const parts = this.#parts;
		this.el.classList.toggle("in-store", isInStock);
		parts.show("add-to-cart", !isHere);
		// A size in stock but not on display, in a store that takes requests, gets this button.
		// `describeStock` gives no text in just that case.
		parts.show(
			"add-to-picking-list",
			isInStock && !isOnDisplay && takesRequests(),
		);
		// While the stock of a size is still unread there is no message, rather than a premature
		// "not available".
		parts.writeIfAny(
			"message",
			isHere && isKnown ? describeStock(isInStock, isOnDisplay) : null,
		);
	}

	renderCategory(category: Category): void {
		const parts = this.#parts;
		parts.write("category-name", category.get("name") ?? "");
		parts.write("category-count", String(category.get("count") ?? 0));
	}

	override onDestroy(): void {
		this.#releasePrice();
		super.onDestroy();
	}

	#releasePrice(): void {
		clearTimeout(this.#priceTimer);
		this.#price?.releaseFirebase();
	}

	#build(): void {
		setContent(this.el, wishlist_list_item(`wish-${this.cid}`));
		this.showSubView("thumbnail", this.#image, ".js-image");
	}

	#renderProduct(wish: BaseWishlistProduct): void {
		const parts = this.#parts;
		const { code = "", name = "", sku, storeName } = wish.attributes;
		const { hasSizeVariant } = wish;
		const color = wish.getPropertyValueByLanguage("color");
		// Gives false for a product without a size, so no value from it reaches the size label.
		const size =
			hasSizeVariant && wish.getPropertyValueByLanguage("sizeVariant");
		// The page follows the same condition: a tap on this button opens the choice of a size as
		// long as the product has none.
		const action = hasSizeVariant
			? l("WISHLIST->ADD_TO_CART")
			: l("WISHLIST->SELECT_VARIANT_SIZE");
		this.#image.setSource(wish.getProductImage().get("url"));
		parts.mark("product", "with-size-variant", hasSizeVariant);
		parts.write("name", name);
		// `||` also passes over an empty `sku`, which `??` would keep.
		parts.write("sku", sku || code);
		parts.write("summary", wish.getTitle());
		parts.writeLabelled("color", l("WISHLIST->PRODUCT_COLOR"), color);
		parts.writeLabelled("size", l("WISHLIST->PRODUCT_SIZE_VARIANT"), size);
		parts.writeIfAny(
			"store",
			storeName && `${l("WISHLIST->ADDED_AT")} ${storeName}`,
		);
		parts.write("add-to-cart", action);
		this.renderPrice();
		this.renderStock();
	}
}

/** Gives no text for a size that the customer can request in the app. */
function describeStock(isInStock: boolean, isOnDisplay: boolean): string {
	if (!isInStock) return l("WISHLIST->PRODUCT_NOT_AVAILABLE");
	if (isOnDisplay) return l("WISHLIST->PRODUCT_IN_STORE");
	return takesRequests()
		? ""
		: l("PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_NOTES");
}
