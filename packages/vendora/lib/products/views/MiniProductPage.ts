/*
 * Draws the sheet of a scanned product from its model. Changes of the product, its stock, its
 * price or its colours lead to a render, which fills the named parts again. A tap on a colour goes
 * through switchColor, which turns the same model into the other colour, and the size is carried
 * over afterwards; a tap on a size sets selectedSKU and the model's sku. Until the product is
 * known, a placeholder shows. The sheet doesn't close itself: it raises events, and the dialog
 * around it acts on them.
 */
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { html, ImageView, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import MenuBarView from "../../core/views/bars/MenuBarView";
import { toggleActive } from "../../core/views/toggleActive";
import { takesRequests } from "../../stores/takesRequests";
import type ColorVariant from "../ColorVariant";
import { isSoldOutInStore } from "../isSoldOut";
import ProductCopy from "../ProductCopy";
import ProductsController from "../ProductsController";
import type SizeVariant from "../SizeVariant";
import { switchColor } from "../switchColor";
import mini_product from "./mini_product";
import ProductChoicePage, {
	type ProductChoicePageOptions,
} from "./ProductChoicePage";
import { showPrice } from "./productPage/showPrice";
import { markStock } from "./productPage/showStoreStock";
import { followColor } from "./productPage/size";
import { colorCells, sizeCells } from "./selector_cells";
import "./stockStatus.css";
import "./MiniProductPage.css";

type Done = () => void;

/** The time in which the sheet leaves. The page opens afterwards. */
const OPEN_PAGE_MS = 300;

/**
 * The product whose label was scanned, with its colours and sizes in this store. Raises
 * "openProduct" (product) and "close" (event).
 */
export default class MiniProductPage extends ProductChoicePage {
	override readonly isPrivate = false;
	/** The size on the label that was scanned. */
	originalSKU: string | undefined;
	/** Whether the stock of the store has been read. */
	stockFetched = false;
	/**
	 * True while the product isn't known yet. Taps on the picture do nothing in that time.
	 */
	placeholder = false;
	/**
	 * True from the tap until the wishlist has called back, so that a second tap can't save the
	 * size twice.
	 */
	wishlistButtonClicked = false;
	override bar = new MenuBarView({
		title: l("MINI_PRODUCT->TITLE"),
		back: false,
		hideMenuButton: true,
		left: html`<i class="icon-cross"></i>`,
	});

	constructor(options: ProductChoicePageOptions) {
		super(options);
		// Kept apart from the model, whose sku changes with each size that the customer chooses.
		this.originalSKU = this.model.get("sku");
		this.listenTo(this.bar, "leftClick", this.onNavigationBarLeftSideClick);
		for (const name of [
			"openProductPage",
			"onPicklistClick",
			"onWishlistClick",
		])
			this.debounce(name);
		this.attachEvents();
		this.trackAnalytics();
	}

	override defaults() {
		const selectedSKU = this.options.model.get("sku");
		return { ...super.defaults(), selectedSKU };
	}

	override addClass(): string {
		return "mini-product-page";
	}

	override events(): EventTable {
		return {
			...super.events(),
			"click .js-picture": "onImageClick",
			"click .js-open-product-page": "openProductPage",
			"click .js-add-to-picklist-button": "onPicklistClick",
			"click .js-add-to-wishlist-button": "onWishlistClick",
		};
	}

	attachEvents(): void {
		const { model } = this;
		const { price, colorVariants } = model;
		// The stock can have been read before the page is made.
		this.stockFetched = model.isStockRead;
		this.listenTo(model, "change stock:change", () => this.render());
		// The flag is set before the drawing, because renderStoreAvailability reads it to switch
		// the wishlist button on.
		this.listenTo(model, "stock:fetch", () => {
			this.stockFetched = true;
			this.render();
		});
		// The colours are a collection of their own and can come after the product, so their row
		// is drawn again then.
		this.listenTo(colorVariants, "sync", () => this.render());
		if (price) this.listenTo(price, "change", () => this.render());
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const { model } = this;
		// The frame and the picture view are made once. Later drawings only write into them.
		if (!rendered) {
			setContent(this.cache.content, mini_product());
			const options = { size: "contain" };
			this.createSubView("productImageView", ImageView, options, ".js-picture");
			this.el.classList.toggle("accessory", model.isAccessory());
			this.enablePlaceholderMode();
		}
		// An unknown product leaves the placeholder in place. The "change" that comes with its
		// data draws again and gets past this line.
		if (!this.isModelFetched()) return this;
		this.enablePlaceholderMode(false);
		followColor(this);
		// Runs only while no size is chosen, or each drawing would bring the scanned size back
		// over the customer's choice. A size that is found asks for another render from within
		// this one; that ends there, because selectedSKU is set by then. After a change of colour,
		// updateSize has emptied the option, so the scanned size doesn't return.
		if (!this.selectedSKU) this.setProductSize(this.options.selectedSKU);
		const picture = model.getProductImage().get("url");
		this.getSubView<ImageView>("productImageView")?.setSource(picture);
		const title = model.translate("summary") ?? model.get("name") ?? "";
		this.parts.write("title", title);
		this.parts.write("color", model.translate("color") ?? "");
		this.parts.write("size", this.selectedSize ?? "");
		showPrice(this.parts, model);
		this.renderColorVariants();
		this.renderSizeVariants();
		this.renderStoreAvailability();
		return this;
	}

	renderColorVariants(): void {
		const { model, parts } = this;
		const colors = model.getColorVariants().models;
		const cells = colorCells(colors, model.get("code"));
		parts.show("colors-block", colors.length > 0);
		parts.write("colors", html`${cells}`);
	}

	renderSizeVariants(): void {
		const { model, parts, selectedSKU } = this;
		const sizes = model.getSizeVariants().models;
		const isMissing = (sku: string | number) => isSoldOutInStore(model, sku);
		const cells = sizeCells(sizes, selectedSKU, isMissing);
		parts.show("sizes-block", sizes.length > 0);
		parts.write("sizes", html`${cells}`);
	}

	renderStoreAvailability(): void {
		const { model, parts, selectedSKU: sku, stockFetched } = this;
		// Where no stock of a store has been read, this is false and the line about availability
		// stays hidden, instead of calling the size unavailable.
		const isKnown = model.inStoreStocks?.fetched === true;
		const stock = sku ? model.getStoreStockFromSKU(sku) : undefined;
		const isInStock = stock?.isInStock() === true;
		// The customer has scanned the label of the original size, so that size counts as on
		// display even if the stock doesn't say so.
		const isOnDisplay = stock?.isInStore() === true || sku === this.originalSKU;
		// Example: size 41 was scanned and size 42 is chosen, which is in stock but not on
		// display. Then isInStock is true and isOnDisplay false, so the size is on request, and
		// the picklist button shows if the store takes requests. Back on size 41, isOnDisplay is
		// true and the button goes.
		const isOnRequest = isInStock && !isOnDisplay;
		parts.show("availability", Boolean(sku) && isKnown);
		markStock(parts, "availability-icon", isInStock);
		parts.write("availability-status", describe(isInStock, isOnRequest));
		parts.show("add-to-picklist-button", isOnRequest && takesRequests());
		// Saving needs a size and stock that has been read, but no store: the button also works
		// where the line above is hidden.
		toggleActive(
			this.$(".js-add-to-wishlist-button"),
			Boolean(sku) && stockFetched,
		);
	}

	onNavigationBarLeftSideClick(event: JQuery.TriggeredEvent): void {
		this.trigger("close", event);
	}

	onImageClick(): void {
		if (!this.placeholder) this.openProductPage();
	}

	openProductPage(): void {
		const { model, selectedSKU } = this;
		// The chosen size comes first, so that the page opens with it; without one, the code of
		// the colour has to do. It is read before "openProduct" is raised, because the dialog
		// closes on that event and the timer runs later.
		const code = selectedSKU ?? model.get("code") ?? "";
		this.track("select_mini_product_detail");
		this.trigger("openProduct", model);
		setTimeout(() => ProductsController.openProductPage(code), OPEN_PAGE_MS);
	}

	/** Asks the staff of the store to bring the size. */
	onPicklistClick(): void {
		requireClass("StorePickingController").addProduct({
			sku: this.selectedSKU,
			model: this.model,
			analyticsEventName: "mini_product_picking",
		});
	}

	onWishlistClick(): void {
		const { model, selectedSKU: sku } = this;
		if (!sku || this.wishlistButtonClicked) return;
		const button = "add-to-wishlist-button";
		this.wishlistButtonClicked = true;
		this.parts.mark(button, "loading", true);
		const analyticsEventName = "mini_product_add_to_wishlist" as const;
		const b2c = model.isB2C();
		// The wishlist gets a copy, because switchColor changes this very model, and the customer
		// may tap another colour before the saving is over.
		const copy = new ProductCopy(model);
		const options = { sku, model: copy, analyticsEventName, b2c };
		requireClass("WishlistController").addProduct(options, () => {
			this.wishlistButtonClicked = false;
			this.parts.mark(button, "loading", false);
		});
	}

	onColorSelectorClick({ currentTarget }: JQuery.ClickEvent): void {
		const color = this.model.getColorVariants().get(currentTarget.value);
		this.setProductColor(color, () => this.track("select_mini_product_color"));
	}

	onSizeSelectorClick({ currentTarget }: JQuery.ClickEvent): void {
		this.setProductSize(currentTarget.value, () =>
			this.track("select_mini_product_size"),
		);
	}

	enablePlaceholderMode(on = true): void {
		this.placeholder = on;
		this.el.classList.toggle("placeholder", on);
	}

	/** Calls back when the sheet shows the colour. If it shows that colour already, it calls back at once. */
	setProductColor(color?: ColorVariant, done: Done = () => {}): void {
		const code = color?.get("code");
		if (!code || code === this.model.get("code")) {
			done();
			return;
		}
		// The stock read so far belongs to the last colour. The wishlist button stays off until
		// the callback below or "stock:fetch" sets the flag again.
		this.stockFetched = false;
		switchColor(this.model, code, (isSwitched) => {
			this.stockFetched = true;
			// The sheet may have been closed while the colour was being read. After a failure
			// there is no new colour to carry the size over to, and the caller isn't called back.
			if (!isSwitched || this.isDestroyed()) return;
			// Comes before the callback, so that the model already has the sku of the new colour
			// when the analysts are told.
			this.updateSize();
			done();
		});
	}

	/** The product remembers the size, so that toasts and analysts name it, too. */
	override setProductSize(
		size?: SizeVariant | string | null,
		done: Done = () => {},
	): void {
		super.setProductSize(size);
		// Read after the base class has looked the size up. A size that isn't found leaves the
		// earlier choice, or none, and an empty choice never overwrites the model's sku.
		if (this.selectedSKU) this.model.set({ sku: this.selectedSKU });
		done();
	}
}

/**
 * The staff bring a size from the stockroom. The customer requests it in the app or, where the
 * store takes no such requests, asks the staff.
 */
function describe(isInStock: boolean, isOnRequest: boolean): string {
	// Stock decides first: a size that isn't in stock is called unavailable, whatever the second
	// argument says.
	if (!isInStock) return l("PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS");
	if (!isOnRequest) return l("PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS");
	return takesRequests()
		? l("PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_STATUS")
		: l("PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_NOTES");
}
