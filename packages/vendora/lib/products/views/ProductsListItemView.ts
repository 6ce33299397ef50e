import context from "ambientbox";
import {
	debounceTrailing,
	ImageView,
	ListItemView,
	type ListItemViewOptions,
	setContent,
} from "paneworks";
import { isSalesPricePeriod } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import ViewParts from "../../core/views/ViewParts";
import { isInWishlist } from "../../wishlist/isInWishlist";
import type HybrisProduct from "../HybrisProduct";
import { BADGES, findBadge } from "./badges";
import products_list_item from "./products_list_item";
import "./ProductsListItemView.css";

interface ProductsListItemViewOptions
	extends ListItemViewOptions<HybrisProduct> {
	/** The width of the card's place, in pixels. */
	itemWidth?: number;
	/** Whether the picture leaves 5 px of the width to its neighbour. */
	calculateMargin?: boolean;
	/** Whether the colours show. */
	colors?: boolean;
	/** Whether text and prices show. */
	details?: boolean;
	showWishlistButton?: boolean;
	/** For a card that stands alone; in a list, the list hears the taps. */
	triggerClick?: boolean;
	analyticsScreenName?: string;
	analyticsList?: string;
}

const MARGIN = 5;
const DETAILS_HEIGHT = 83;
/**
 * Cards load their colours when no card has got another product for this time, so that cards
 * that only scroll past don't load them.
 */
const COLORS_WAIT_MS = 150;

/** The cards that have yet to load their colours. */
const colorless = new Set<ProductsListItemView>();
const renderColorsLater = debounceTrailing(
	() =>
		requestAnimationFrame(() => {
			for (const card of colorless) card.renderColors();
			colorless.clear();
		}),
	COLORS_WAIT_MS,
);

/**
 * A product in a list, with its picture, badges, colours and price. With `triggerClick` it
 * raises "click" (product).
 */
export default class ProductsListItemView extends ListItemView<
	HybrisProduct,
	ProductsListItemViewOptions
> {
	readonly #parts = new ViewParts(this.el);

	constructor(options?: ProductsListItemViewOptions) {
		super(options);
		if (!this.options.triggerClick) return;
		this.debounce("onClick");
		this.addEvents({ click: "onClick" });
	}

	/** The picture in a place of this width. */
	static getThumbSize(width: number, calculateMargin = true) {
		const pictureWidth = calculateMargin ? width - MARGIN : width;
		return { width: pictureWidth, height: Math.round((pictureWidth * 3) / 2) };
	}

	/** The height of the card in a place of this width. */
	static getSize(width: number): number {
		return ProductsListItemView.getThumbSize(width).height + DETAILS_HEIGHT;
	}

	override defaults() {
		return {
			...super.defaults(),
			itemWidth: 140,
			calculateMargin: true,
			colors: true,
			details: true,
			showWishlistButton: false,
			triggerClick: false,
		};
	}

	override addClass(): string {
		return "products-list-item";
	}

	override onShowModel(product?: HybrisProduct): void {
		this.#parts.show("colors", false);
		if (!product) return;
		this.follow(product.price, "change", this.render);
		if (!this.options.showWishlistButton) return;
		const { pubsub } = context;
		const code = product.get("code");
		this.follow(pubsub, `wishlist:add:${code}`, () =>
			this.refreshWishlistButton(true),
		);
		// The heart stays full when another size of the product is still in the wishlist.
		this.follow(pubsub, `wishlist:remove:${code}`, () =>
			this.refreshWishlistButton(),
		);
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		const { model, el } = this;
		const picture = model?.getProductImage()?.get("url");
		const thumbnail = this.getSubView<ImageView>("thumbnail");
		thumbnail?.setSource(picture);
		// Only the first picture of a card is loaded at once. Later ones wait for a frame, because the
		// list may scroll on.
		if (picture && !rendered) thumbnail?.load();
		el.style.opacity = model ? "1" : "0";
		if (!model) return;
		el.dataset.productCode = String(model.id);
		this.#parts.write("summary", model.getTitle());
		this.#parts.write("color-name", model.get("color") ?? "");
		this.#renderBadges(model);
		this.#renderPrices(model);
		this.#renderHeart();
		colorless.add(this);
		renderColorsLater();
	}

	renderColors(): void {
		const strip = this.#parts.find("colors");
		if (!strip || !this.options.colors) return;
		const icons = this.model?.images.getColorIcon() ?? [];
		while (strip.children.length > icons.length) strip.lastChild?.remove();
		for (const [index, icon] of icons.entries()) {
			const dot = strip.children[index] ?? strip.appendChild(createDot());
			const address = icon.get("url") ?? "";
			if (dot.getAttribute("src") !== address) dot.setAttribute("src", address);
		}
		strip.hidden = false;
	}

	/** Fits the card to the width of its place. */
	setItemWidth(width = 0): void {
		const thumbnail = this.getSubView<ImageView>("thumbnail");
		const { calculateMargin } = this.options;
		const viewport = ProductsListItemView.getThumbSize(width, calculateMargin);
		this.options.itemWidth = width;
		this.el.style.setProperty("--picture-height", `${viewport.height}px`);
		if (!thumbnail) return;
		thumbnail.options.viewport = viewport;
		thumbnail.render();
	}

	/** Fills the heart or empties it. Without a value the wishlist decides. */
	refreshWishlistButton(isAdded?: boolean): void {
		this.requestAnimationFrame(() => this.#renderHeart(isAdded));
	}

	onClick(event: Event): void {
		event.preventDefault();
		this.trigger("click", this.model);
	}

	override onDestroy(): void {
		colorless.delete(this);
		super.onDestroy();
	}

	#build(): void {
		const { details, showWishlistButton } = this.options;
		const card = { id: `card-${this.cid}`, showWishlistButton };
		setContent(this.el, products_list_item(card));
		const options = { size: "cover", position: "top" };
		this.createSubView("thumbnail", ImageView, options, ".js-picture");
		this.#parts.mark("details", "unseen", !details);
		this.setItemWidth(this.options.itemWidth);
	}

	#renderBadges(product: HybrisProduct): void {
		const parts = this.#parts;
		const badge = findBadge(product);
		const discount = `-${product.get("salePercentageValue")}%`;
		if (badge === "sale")
			parts.write(badge, l("PRODUCTS->SALES", { discount }));
		for (const name of BADGES) parts.show(name, name === badge);
		const isBestSeller = product.isBestSeller();
		parts.show("best-seller", isBestSeller);
		parts.mark("colors", "beside-badge", isBestSeller);
	}

	#renderPrices(product: HybrisProduct): void {
		const parts = this.#parts;
		const { price } = product;
		const isPriced = Boolean(price.getSellingPrice());
		parts.show("prices", isPriced);
		if (!isPriced) return;
		const isReduced = price.isOriginalPriceDifferentFromSellingPrice();
		const isSale = isSalesPricePeriod() && product.isOnSale();
		parts.mark("prices", "reduced", isReduced);
		parts.write("full-price", price.getFormattedOriginalPrice());
		parts.writeIfAny(
			"selling-price",
			isReduced ? price.getFormattedSellingPrice() : null,
		);
		parts.mark("selling-price", "price-reduced", isSale);
	}

	#renderHeart(isAdded?: boolean): void {
		const code = this.model?.get("code");
		const heart = this.#parts.find("button-wishlist");
		if (!code || !heart) return;
		const isFull = isAdded ?? isInWishlist(code);
		heart.classList.toggle("added-to-wish-list", isFull);
		heart.ariaPressed = String(isFull);
	}
}

function createDot(): HTMLElement {
	const dot = new Image(14, 14);
	dot.alt = "";
	dot.className = "color";
	return dot;
}
