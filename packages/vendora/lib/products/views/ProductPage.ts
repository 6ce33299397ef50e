import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { type Given, html, setContent } from "paneworks";
import { copyText } from "platform/clipboard";
import { canShare, share } from "platform/share";
import type { ProductEvent } from "../../analytics/busEvents";
import {
	getAnalyticsCategory,
	whenCategoriesAreNamed,
} from "../../categories/analyticsCategory";
import { l } from "../../core/country/localizations";
import { isInStore } from "../../core/position/currentStore";
import { cover } from "../../core/requests/covered";
import { openUrl, parseUrl } from "../../core/requests/urls";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import { toggleAccordion } from "../../core/views/toggleAccordion";
import ViewParts from "../../core/views/ViewParts";
import Photos from "../../core/views/widgets/Photos";
import type ColorVariant from "../ColorVariant";
import type InStoreStock from "../InStoreStock";
import type { Card } from "../openProduct";
import type Product from "../Product";
import type ProductStock from "../ProductStock";
import SimilarProducts from "../SimilarProducts";
import type SizeVariant from "../SizeVariant";
import { switchColor } from "../switchColor";
import ProductSelectorModal, {
	type SelectorStatus,
} from "./ProductSelectorModal";
import product from "./product";
import * as dialogs from "./productPage/dialogs";
import { getLabels, type ProductPageLabels } from "./productPage/labels";
import * as requests from "./productPage/requests";
import { showBadge } from "./productPage/showBadge";
import { placeCartButton, showButtons } from "./productPage/showButtons";
import { showChoice, showColor } from "./productPage/showChoice";
import { showHelp } from "./productPage/showHelp";
import { showInformation } from "./productPage/showInformation";
import { showLoyalty } from "./productPage/showLoyalty";
import { showPhotos } from "./productPage/showPhotos";
import { showPrice } from "./productPage/showPrice";
import { showSimilar } from "./productPage/showSimilar";
import { showStoreStock } from "./productPage/showStoreStock";
import * as sizes from "./productPage/size";
import "./stockStatus.css";
import "./ProductPage.css";

interface ProductPageOptions
	extends CorePageOptions,
		Partial<ProductPageLabels> {
	/** The product. At first, only its code may be known. */
	model: Product;
	/** A button to press once the product has come: "add-wishlist" or "add-cart". */
	action?: string;
	/** The tapped card. Its picture, title and price show until the product has come. */
	card?: Card;
	/** The size that is chosen first. */
	selectedSKU?: string;
	masterDetails?: boolean;
	layout?: "small";
}

interface DrawOptions {
	/** Whether to draw at once. For callers that already run in an animation frame. */
	immediate?: boolean;
}

type Region = (page: ProductPage) => void;
type Done = () => void;

const showOwnPrice: Region = ({ parts, model }) => showPrice(parts, model);

/** The page whose product is shared when the customer takes a picture of the screen. */
let shared: ProductPage | undefined;

/**
 * One product in one colour, with its pictures, its price, the stock of the chosen size, and
 * buttons to buy the product, to save it, or to ask the staff for it.
 */
export default class ProductPage extends CorePage<ProductPageOptions> {
	declare options: ProductPageOptions &
		Given<ProductPageOptions, keyof ProductPageLabels>;
	declare model: Product;
	/** The page stays after a lost session, because the customer has chosen a size. */
	override readonly keepsDraft = true;
	override readonly isReady = true;
	readonly parts = new ViewParts(this.cache.content);

	/** The chosen size, and its label. */
	selectedSKU: string | undefined;
	selectedSize: string | undefined;
	/**
	 * The stock of the chosen size: in the online shop, in the store, and the one of these two that
	 * counts where the customer is.
	 */
	ecommerceStock: ProductStock | undefined;
	storeStock: InStoreStock | undefined;
	locatorStock: ProductStock | InStoreStock | undefined;
	availableInStore = false;
	availableForPicking = false;
	/** Whether the stock of the sizes has been read. */
	stockFetched = false;

	loading = false;
	titleOnHeader = false;
	cartButtonClicked = false;
	wishlistButtonClicked = false;
	pickingButtonClicked = false;
	carousel = new Photos();
	similarProducts: SimilarProducts;
	override bar: MenuBarView;
	#titleTop = 0;
	#layout = new ResizeObserver(() => this.#onResize());
	#pendingRegions = new Set<Region>();

	constructor(options: ProductPageOptions) {
		super(options);
		const label = l("SHARE->LABEL");
		this.bar = new MenuBarView({
			addClass: "product-page-bar back-bar",
			right: html`<i class="icon-share" role="img" aria-label="${label}"></i>`,
		});
		this.listenTo(this.bar, "rightClick", this.onClickShare);
		const code = this.model.get("code") ?? "";
		this.similarProducts = new SimilarProducts([], { code });
		// The shop sends the similar products with their prices, which change with the sales.
		this.listenTo(context.pubsub, "change:sales", () =>
			this.similarProducts.fetch(),
		);
		for (const name of ["ColorSelector", "SizeSelector", "Picklist"])
			this.debounce(`on${name}Click`);
		for (const name of ["Wishlist", "Cart", "NotifyStock", "FindStore", "Help"])
			this.debounce(`on${name}Click`);
		this.attachEvents();
	}

	override defaults() {
		const selectedSKU = this.options.model.get("sku");
		return { ...super.defaults(), ...getLabels(), selectedSKU };
	}

	override getName(): string {
		const { model } = this;
		const category = getAnalyticsCategory(model.getCategoryCode());
		return `${category}/${model.get("name") ?? ""}`;
	}

	override addClass(): string {
		return "product-page";
	}

	override events(): EventTable {
		return {
			"click .photos": "onImageClick",
			"click .js-color-selector-button": "onColorSelectorClick",
			"click .js-size-selector-button": "onSizeSelectorClick",
			"click .js-picklist-button": "onPicklistClick",
			"click .js-wishlist-button": "onWishlistClick",
			"click .js-cart-button": "onCartClick",
			"click .js-notify-button": "onNotifyStockClick",
			"click .js-find-store-button": "onFindStoreClick",
			"click .accordion-title": "onAccordionClick",
			"click .rich-text a": "onLinkClick",
			"click .js-help": "onHelpClick",
		};
	}

	/** The records raise their changes once a frame, so that the page can draw at each of them. */
	attachEvents(): void {
		const { model, similarProducts } = this;
		const { price } = model;
		this.stopListening(model);
		this.stockFetched = false;
		this.listenTo(model, "change", () => this.render());
		this.listenTo(model, "stock:fetch", this.#onStockFetch);
		this.listenTo(model, "stock:change", this.#onStockChange);
		if (price)
			this.stopListening(price).listenTo(price, "change", this.#onPriceChange);
		this.listenTo(similarProducts, "update", () =>
			this.renderSimilarProducts(),
		);
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		this.#offerToShare();
		this.#fetchSimilar();
		if (firstTime) this.#trackView();
	}

	override onBeforeDeactivate(): void {
		super.onBeforeDeactivate();
		this.#endSharing();
	}

	/** When another tab comes to the front, only this method is called. */
	override onDeactivate(options?: { closeKeyboard?: boolean }): void {
		super.onDeactivate(options);
		this.#endSharing();
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.#build();
		if (!this.isModelFetched()) return this;
		if (this.loading) {
			this.setLoadingStatus(false);
			this.#offerToShare();
			this.#fetchSimilar();
		}
		sizes.followColor(this);
		sizes.chooseFirstSize(this);
		this.updateStocks();
		const { model } = this;
		const title = model.translate("summary") ?? model.get("name") ?? "";
		this.bar.setTitle(title);
		this.parts.write("title", title);
		const now = { immediate: true };
		this.renderCarousel(now);
		this.renderPrice(now);
		this.renderSelectedProductDetails(now);
		this.renderButtons(now);
		showBadge(this);
		// These parts lie below the edge of the screen, and can wait for the next frame.
		this.renderProductInfo();
		this.renderSimilarProducts();
		this.#draw(showLoyalty);
		this.#draw(showHelp);
		this.#pressLinkedButton();
		return this;
	}

	renderCarousel(options?: DrawOptions): void {
		this.#draw(showPhotos, options);
	}

	renderPrice(options?: DrawOptions): void {
		this.#draw(showOwnPrice, options);
	}

	renderSelectedProductDetails(options?: DrawOptions): void {
		this.#draw(showChoice, options);
	}

	renderColorPreview(options?: DrawOptions): void {
		this.#draw(showColor, options);
	}

	renderButtons(options?: DrawOptions): void {
		this.#draw(showButtons, options);
	}

	renderProductInfo(options?: DrawOptions): void {
		this.#draw(showInformation, options);
	}

	renderSimilarProducts(options?: DrawOptions): void {
		this.#draw(showSimilar, options);
	}

	/** The title, the price and the first button stay in view. The other buttons wait below the edge. */
	adjustButtonsWrapperStickyPosition(): void {
		// Both are measured before the first is written, or the browser would lay the page out twice.
		const heights = ["main", "buttons"].map(
			(name) => [name, this.parts.find(name)?.offsetHeight ?? 0] as const,
		);
		for (const [name, height] of heights)
			this.cache.content.style.setProperty(`--${name}-height`, `${height}px`);
	}

	/** The bar shows the title when the page has scrolled past it. */
	onScroll(): void {
		const isPast = this.cache.content.scrollTop >= this.#titleTop;
		if (isPast === this.titleOnHeader) return;
		this.titleOnHeader = isPast;
		this.bar.el.classList.toggle("navigation-show-title", isPast);
	}

	onImageClick({ target }: JQuery.ClickEvent): void {
		if (!this.loading) dialogs.openGallery(this, target);
	}

	onColorSelectorClick(): void {
		this.openProductSelectorModal(ProductSelectorModal.SELECTOR_STATUS_COLOR);
	}

	onSizeSelectorClick(): void {
		this.openProductSelectorModal(ProductSelectorModal.SELECTOR_STATUS_SIZE);
	}

	/** Lets the customer choose, and calls back when the page shows the choice. */
	openProductSelectorModal(
		status: SelectorStatus,
		done: Done = () => {},
	): void {
		if (!this.loading) dialogs.openSelector(this, status, done);
	}

	/** Lets the customer choose a size first, if none is chosen. */
	onPicklistClick(): void {
		const add = () => requests.addToPicklist(this);
		const { SELECTOR_STATUS_SIZE } = ProductSelectorModal;
		if (this.selectedSKU) add();
		else this.openProductSelectorModal(SELECTOR_STATUS_SIZE, add);
	}

	onWishlistClick(): void {
		requests.addToWishlist(this);
	}

	/** Without a size it only opens the choice of sizes: the customer taps again afterwards. */
	onCartClick(): void {
		if (this.selectedSKU) requests.addToCart(this);
		else this.onSizeSelectorClick();
	}

	onNotifyStockClick(): void {
		dialogs.openStockNotification(this);
	}

	onFindStoreClick(): void {
		this.track("find_store");
		requireClass("StoresController").openStoreLocatorPage(this.getState());
	}

	onAccordionClick({ currentTarget }: JQuery.ClickEvent): void {
		toggleAccordion(currentTarget);
	}

	onLinkClick(event: JQuery.ClickEvent): void {
		event.preventDefault();
		openUrl(event.currentTarget.getAttribute("href"));
	}

	onHelpClick(): void {
		const { model } = this;
		requireClass("ContactUsController").openContactUsPage(this.getState(), {
			type: "product",
			productCode: model.get("code"),
			productName: model.translate("summary"),
		});
	}

	onClickShare(): void {
		if (this.loading) return;
		const content = this.model.toShare();
		const chooserTitle = this.model.translate("summary") ?? "";
		if (canShare()) share({ ...content, chooserTitle }, cover());
		else
			copyText(content.url, (isCopied) => {
				if (isCopied) context.pubsub.trigger("notify", l("SHARE->LINK_COPIED"));
				else context.pubsub.trigger("error");
			});
	}

	override onDestroy(): void {
		this.#layout.disconnect();
		this.carousel.destroy();
		this.model.releaseFirebase();
		super.onDestroy();
	}

	isModelFetched(): boolean {
		return this.model.isKnown();
	}

	/** Takes a size of the product, or its code. */
	setProductSize(
		size?: SizeVariant | string | null,
		done: Done = () => {},
	): void {
		const { model } = this;
		const found = typeof size === "string" ? model.getSizeVariant(size) : size;
		if (found) sizes.chooseSize(this, found);
		done();
	}

	/** Calls back when the page shows the colour. If it shows that colour already, it calls back at once. */
	setProductColor(color?: ColorVariant | null, done: Done = () => {}): void {
		const code = color?.get("code");
		if (!code || code === this.model.get("code")) {
			done();
			return;
		}
		this.stockFetched = false;
		this.el.style.removeProperty("--picture");
		switchColor(this.model, code, (isSwitched) => {
			this.stockFetched = true;
			if (!isSwitched || this.isDestroyed()) return;
			this.similarProducts.setProductCode(code);
			this.updateSize();
			this.#offerToShare();
			done();
		});
	}

	/** Keeps the chosen size if the new colour has it, too. */
	updateSize(): void {
		sizes.carrySizeOver(this);
	}

	updateStocks(): void {
		sizes.readStocks(this);
	}

	setLoadingStatus(on = true): void {
		this.loading = on;
		this.el.classList.toggle("placeholder", on);
		for (const kind of ["color", "size"])
			this.parts.mark(`${kind}-selector-button`, "disabled", on);
	}

	isLoading(): boolean {
		return this.loading;
	}

	/** Whether the online stock of the chosen size is still being read. */
	isWaitingForStocks(): boolean {
		return !this.stockFetched && this.ecommerceStock?.isFetched() === false;
	}

	getSizeLabel(): string {
		const size = this.model.getSizeVariant(this.selectedSKU);
		return size?.getLocalSize() ?? "none";
	}

	/** Tells the analysts about an action of the customer. */
	track(event: ProductEvent): void {
		const products = [this.model];
		context.pubsub.trigger("analytics", event, { products, quantity: 1 });
	}

	/** Similar products lie far below the edge of the screen, so they are read when the page has arrived. */
	#fetchSimilar(): void {
		const { fetched, fetching } = this.similarProducts;
		const isNeeded = this.isActive && this.isModelFetched();
		if (isNeeded && !fetched && !fetching) this.similarProducts.fetch();
	}

	#build(): void {
		const { content } = this.cache;
		const { el: photos, bullets } = this.carousel;
		this.el.classList.toggle("accessory", this.model.isAccessory());
		setContent(content, product());
		content.prepend(photos);
		this.$(".js-main").prepend(bullets);
		content.addEventListener("scroll", () => this.onScroll(), {
			passive: true,
		});
		for (const element of [photos, ...this.$(".js-main, .js-buttons")])
			this.#layout.observe(element);
		placeCartButton(this, !isInStore());
		showStoreStock(this);
		this.setLoadingStatus();
		const { card } = this.options;
		if (card) this.#showCard(card);
	}

	#showCard(card: Card): void {
		const title = card.getTitle();
		const picture = card.getProductImage();
		// The style sheet would look for a relative address in its own folder.
		const address = parseUrl(picture.get("url"), document.baseURI);
		if (address)
			this.el.style.setProperty("--picture", `url("${address.href}")`);
		this.carousel.show([picture], title);
		this.parts.write("title", title);
		showPrice(this.parts, card);
	}

	/** Draws a part of the page once a frame, however often it has changed. */
	#draw(region: Region, { immediate = false }: DrawOptions = {}): void {
		if (immediate) {
			region(this);
			return;
		}
		if (this.#pendingRegions.has(region)) return;
		this.#pendingRegions.add(region);
		this.requestAnimationFrame(() => {
			this.#pendingRegions.delete(region);
			const isThere = this.rendered && this.isModelFetched();
			if (isThere && !this.isDestroyed()) region(this);
		});
	}

	#onResize(): void {
		const { carousel } = this;
		const [title] = this.$(".js-title");
		// Measured from the lower edge of the bar, because the icons of the bar would cover the title.
		this.#titleTop =
			carousel.el.offsetHeight +
			(title?.offsetTop ?? 0) -
			this.bar.el.offsetHeight;
		this.adjustButtonsWrapperStickyPosition();
	}

	#onPriceChange(): void {
		this.renderPrice();
		this.#draw(showBadge);
		this.#offerToShare();
	}

	#onStockChange(): void {
		this.updateStocks();
		this.renderSelectedProductDetails();
		this.renderButtons();
	}

	#onStockFetch(): void {
		this.stockFetched = true;
		this.#onStockChange();
	}

	/** Presses the button that a link has asked for, once. */
	#pressLinkedButton(): void {
		const { action } = this.options;
		this.options.action = undefined;
		if (action === "add-wishlist") this.onWishlistClick();
		if (action === "add-cart") this.onCartClick();
	}

	/** A picture that the customer takes of the screen can be shared with the product's address. */
	#offerToShare(): void {
		if (!this.isActive || !this.isModelFetched()) return;
		shared = this;
		context.pubsub.trigger("screenshot-resume", this.model.toShare());
	}

	/** Does nothing when the page of another tab has come to the front first, and offers its own product. */
	#endSharing(): void {
		if (shared !== this) return;
		shared = undefined;
		context.pubsub.trigger("screenshot-pause");
	}

	#trackView(): void {
		const track = () =>
			whenCategoriesAreNamed(() => {
				const { pubsub } = context;
				const products = [this.model];
				pubsub.trigger("analytics", "product_view", { products });
				pubsub.trigger("analytics", "product_page");
			});
		if (this.isModelFetched() && this.stockFetched) track();
		else this.listenToOnce(this.model, "stock:fetch", track);
	}
}
