/*
 * Shows a product with its colours and sizes, and hands the chosen size to whoever listens for
 * "confirm-selected". The constructor attaches the listeners and then reads the product, so its
 * changes lead to a render. Both handlers for choices work on `model` and `selectedSKU`, from
 * which `onRender` draws all parts anew. `#canConfirm` decides both how the button looks and
 * whether a tap on it counts.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { addContent, html, ImageView, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { richText } from "../../core/helpers/richText";
import MenuBarView from "../../core/views/bars/MenuBarView";
import bottom_button from "../../core/views/bottom_button";
import { toggleActive } from "../../core/views/toggleActive";
import { fetchProduct } from "../../products/fetchProduct";
import { isSoldOutOnline } from "../../products/isSoldOut";
import { switchColor } from "../../products/switchColor";
import ProductChoicePage, {
	type ProductChoicePageOptions,
} from "../../products/views/ProductChoicePage";
import { showPrice } from "../../products/views/productPage/showPrice";
import { colorCells, sizeCells } from "../../products/views/selector_cells";
import product_exchange_page from "./product_exchange_page";
import "./ProductExchangePage.css";

/**
 * Lets the customer choose a colour and a size in exchange. Raises "confirm-selected" (code of
 * the size, product in the chosen colour).
 */
export default class ProductExchangePage extends ProductChoicePage {
	override bar = new MenuBarView({
		title: l("PRODUCT_EXCHANGE->TITLE"),
		addClass: "product-exchange-page-bar back-bar",
		hideMenuButton: true,
	});
	#picture = new ImageView({ size: "contain" });

	constructor(options: ProductChoicePageOptions) {
		super(options);
		this.debounce("onNextClick");
		// The listeners have to be there before `#load` starts, so that no change from the read is
		// missed.
		this.attachEvents();
		this.trackAnalytics();
		this.#load();
	}

	override addClass(): string {
		return "product-exchange-page";
	}

	override events(): EventTable {
		return { ...super.events(), "click .js-next": "onNextClick" };
	}

	attachEvents(): void {
		const { model } = this;
		const { price } = model;
		// Stock has events of its own. Without them, a size that sells out would still look
		// available until something else changed.
		this.listenTo(model, "change stock:fetch stock:change", this.render);
		this.listenTo(model.getColorVariants(), "sync", this.render);
		if (price) this.listenTo(price, "change", this.render);
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const { model, parts } = this;
		if (!rendered) this.#build();
		// Before the product has been read, the page shows the bare template and a button that is
		// still disabled.
		if (!this.isModelFetched()) return this;
		this.el.classList.toggle("accessory", model.isAccessory());
		// Takes over the size that the caller has passed in, as long as the customer has no choice
		// on this page.
		if (!this.selectedSKU) this.setProductSize(this.options.selectedSKU);
		this.#picture.setSource(model.getProductImage().get("url"));
		const { code = "", name = "" } = model.attributes;
		parts.write("title", model.translate("summary") ?? name);
		parts.write("name", name);
		parts.write("code", code);
		parts.write("description", richText(model.translate("description")));
		showPrice(parts, model);
		this.renderColorVariants();
		this.renderSizeVariants();
		this.updateButtonNext();
		return this;
	}

	renderColorVariants(): void {
		const { model } = this;
		const { models: colors } = model.getColorVariants().getB2C();
		// Without colours the part is left as it is. They have their own "sync" event, which
		// renders again when they come.
		if (colors.length === 0) return;
		const cells = colorCells(colors, model.get("code"));
		this.parts.write("colors", html`${cells}`);
	}

	renderSizeVariants(): void {
		const { model, selectedSKU } = this;
		const { models: sizes } = model.getSizeVariants();
		if (sizes.length === 0) return;
		const isMissing = (sku: string | number) => isSoldOutOnline(model, sku);
		const cells = sizeCells(sizes, selectedSKU, isMissing);
		this.parts.write("sizes", html`${cells}`);
	}

	updateButtonNext(): void {
		toggleActive(this.$(".js-next"), this.#canConfirm());
	}

	onNextClick(): void {
		// The look of the button dates from the last render, so stock is checked once more at the
		// tap.
		if (this.#canConfirm())
			this.trigger("confirm-selected", this.selectedSKU, this.model);
	}

	onColorSelectorClick({ currentTarget }: JQuery.ClickEvent): void {
		this.setProductColor(currentTarget.value);
	}

	/** A tap on a size that is sold out removes the last choice. */
	onSizeSelectorClick({ currentTarget }: JQuery.ClickEvent): void {
		const { model } = this;
		// A value that belongs to none of the sizes of this product is ignored.
		const size = model.getSizeVariant(currentTarget.value);
		if (!size) return;
		if (isSoldOutOnline(model, size.id)) {
			const label = { size: size.getLocalSize() || "none" };
			const text = l("PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE", label);
			context.pubsub.trigger("error", text);
			// Both places have to be cleared. If the size stayed in the options, the render below
			// would find no choice and select it again.
			this.selectedSKU = undefined;
			this.options.selectedSKU = undefined;
			this.render();
			return;
		}
		this.setProductSize(String(size.id));
		this.track("select_mini_product_size");
	}

	setProductColor(code: string): void {
		const tell = () => this.track("select_mini_product_color");
		// A tap on the current colour is tracked, but there is nothing to switch or to read.
		if (code === this.model.get("code")) {
			tell();
			return;
		}
		switchColor(this.model, code, (isSwitched) => {
			// The answer may come after the page has closed. If the switch fails, the size stays
			// as it is and nothing is tracked.
			if (!isSwitched || this.isDestroyed()) return;
			this.updateSize();
			tell();
		});
	}

	#build(): void {
		setContent(this.cache.content, product_exchange_page());
		// The picture goes into an element of the template, so the template has to be set first.
		this.showSubView("productImageView", this.#picture, ".js-picture");
		const label = l("MINI_PRODUCT->EXCHANGE_BUTTON_NEXT");
		// The button starts disabled, since `updateButtonNext` isn't reached before the product
		// has been read.
		const button = bottom_button(label, "disabled js-next");
		addContent(this.el, button);
	}

	/** Reads the product and its stock again, because a size may have sold out meanwhile. */
	#load(): void {
		const { model } = this;
		const load = () =>
			fetchProduct(model, (error) => {
				// An aborted read isn't a failure that the customer needs to hear of.
				if (error && !error.isAborted) context.pubsub.trigger("error", error);
			});
		// A product without a code can't be read yet, so the read waits for the code. It waits
		// once, or each later change of colour would start this read again.
		if (model.get("code")) load();
		else this.listenToOnce(model, "change:code", load);
	}

	/**
	 * Whether the chosen size is in stock. The choice is kept when the colour changes, and the size
	 * may be sold out in the new colour.
	 */
	#canConfirm(): boolean {
		const { model, selectedSKU } = this;
		// Size 42 chosen in black stays chosen in red. If red has no 42 in stock, this gives false
		// and the button goes inactive until another size or colour is chosen.
		return selectedSKU !== undefined && !isSoldOutOnline(model, selectedSKU);
	}
}
