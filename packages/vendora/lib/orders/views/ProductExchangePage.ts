import context from "ambientbox";
import type { EventTable } from "modelbase";
import { ImageView, setContent } from "paneworks";
import type { ProductEvent } from "../../analytics/busEvents";
import { l } from "../../core/country/localizations";
import { richText } from "../../core/helpers/richText";
import { getStoreId } from "../../core/position/currentStore";
import MenuBarView from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import { wake } from "../../core/views/wake";
import { fetchProduct } from "../../products/fetchProduct";
import { isSoldOutOnline } from "../../products/isSoldOut";
import type Product from "../../products/Product";
import { switchColor } from "../../products/switchColor";
import { showPrice } from "../../products/views/productPage/showPrice";
import { refill } from "../../products/views/refill";
import { colorCells, sizeCells } from "../../products/views/selector_cells";
import bottomButton from "./bottomButton";
import product_exchange_page from "./product_exchange_page";
import "./ProductExchangePage.css";

export interface ProductExchangePageOptions extends CorePageOptions {
	/** What is exchanged. The page makes it another colour, and releases it in the end. */
	model: Product;
	/** The size to begin with. */
	selectedSKU?: string | null;
}

/**
 * Lets the customer choose what she gets instead. Raises "confirm-selected" (size, product
 * in its colour).
 */
export default class ProductExchangePage extends CorePage<ProductExchangePageOptions> {
	declare model: Product;
	/** The chosen size, and its label, which another colour may have, too. */
	selectedSKU: string | undefined;
	selectedSize: string | undefined;
	override bar = new MenuBarView({
		title: l("PRODUCT_EXCHANGE->TITLE"),
		addClass: "product-exchange-page-bar back-bar",
		hideMenuButton: true,
	});
	#picture = new ImageView({ size: "contain" });

	constructor(options: ProductExchangePageOptions) {
		super(options);
		this.debounce("onNextClick");
		this.attachEvents();
		this.trackAnalytics();
		this.#load();
	}

	override defaults() {
		return { ...super.defaults(), selectedSKU: null };
	}

	override addClass(): string {
		return "product-exchange-page";
	}

	override events(): EventTable {
		return {
			"click .js-next": "onNextClick",
			"click .js-color-selector": "onColorSelectorClick",
			"click .js-size-selector": "onSizeSelectorClick",
		};
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	attachEvents(): void {
		const { model } = this;
		const { price } = model;
		this.listenTo(model, "change stock:fetch", this.render);
		this.listenTo(model.getColorVariants(), "sync", this.render);
		if (price) this.listenTo(price, "change", this.render);
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const { model } = this;
		if (!rendered) this.#build();
		if (!this.isModelFetched()) return this;
		this.el.classList.toggle("accessory", model.isAccessory());
		if (!this.selectedSKU) this.setProductSize(this.options.selectedSKU);
		this.#picture.setSource(model.getProductImage().get("url"));
		const name = model.get("name") ?? "";
		this.$(".js-title").text(model.translate("summary") ?? name);
		this.$(".js-name").text(name);
		this.$(".js-code").text(model.get("code") ?? "");
		refill(this.$(".js-description"), richText(model.translate("description")));
		showPrice(this);
		this.renderColorVariants();
		this.renderSizeVariants();
		this.updateButtonNext();
		return this;
	}

	renderColorVariants(): void {
		const { model } = this;
		const { models: colors } = model.getColorVariants().getB2C();
		if (colors.length === 0) return;
		refill(this.$(".js-colors"), ...colorCells(colors, model.get("code")));
	}

	renderSizeVariants(): void {
		const { model, selectedSKU } = this;
		const { models: sizes } = model.getSizeVariants();
		if (sizes.length === 0) return;
		const isMissing = (sku: string | number) => isSoldOutOnline(model, sku);
		refill(this.$(".js-sizes"), ...sizeCells(sizes, selectedSKU, isMissing));
	}

	updateButtonNext(): void {
		wake(this.$(".js-next"), this.#canConfirm());
	}

	onNextClick(): void {
		if (this.#canConfirm())
			this.trigger("confirm-selected", this.selectedSKU, this.model);
	}

	onColorSelectorClick({ currentTarget }: JQuery.ClickEvent): void {
		this.setProductColor(currentTarget.value);
	}

	/** One that is sold out is no choice, and takes back the last one. */
	onSizeSelectorClick({ currentTarget }: JQuery.ClickEvent): void {
		const { model } = this;
		const size = model.getSizeVariant(currentTarget.value);
		if (!size) return;
		if (isSoldOutOnline(model, size.id)) {
			const label = { size: size.getLocalSize() || "none" };
			const text = l("PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE", label);
			context.pubsub.trigger("error", text);
			this.selectedSKU = undefined;
			this.options.selectedSKU = null;
			this.render();
			return;
		}
		this.setProductSize(String(size.id));
		this.#track("select_mini_product_size");
	}

	override onDestroy(): void {
		this.model.releaseFirebase();
		super.onDestroy();
	}

	isModelFetched(): boolean {
		return this.model.isKnown();
	}

	setProductColor(code: string): void {
		const tell = () => this.#track("select_mini_product_color");
		if (code === this.model.get("code")) {
			tell();
			return;
		}
		switchColor(this.model, code, (isSwitched) => {
			if (!isSwitched || this.isDestroyed()) return;
			this.updateSize();
			tell();
		});
	}

	setProductSize(sku: string | null | undefined): void {
		const size = this.model.getSizeVariant(sku);
		if (!size || size.id === this.selectedSKU) return;
		this.selectedSKU = String(size.id);
		this.selectedSize = size.getLocalSize();
		this.render();
	}

	/** Keeps the size in another colour, if it comes in it. */
	updateSize(): void {
		const { model, selectedSize = "" } = this;
		const same = model.getSizeVariantByLocalSize(selectedSize);
		this.options.selectedSKU = null;
		this.selectedSKU = undefined;
		if (same) this.setProductSize(String(same.id));
		else this.selectedSize = undefined;
		this.render();
	}

	/** Once, when it is known what there is. */
	trackAnalytics(): void {
		const { model } = this;
		this.listenToOnce(model, "stock:fetch", () => {
			const { pubsub, collections } = context;
			const store = collections.stores?.get(getStoreId());
			const screenName = `scan_${store?.get("name") ?? ""}${model.get("name") ?? ""}`;
			pubsub.trigger("analytics", "mini_product_view", { products: [model] });
			pubsub.trigger("analytics", "mini_product_page", { screenName });
		});
	}

	#build(): void {
		setContent(this.cache.content, product_exchange_page());
		this.showSubView("productImageView", this.#picture, ".js-picture");
		const label = l("MINI_PRODUCT->EXCHANGE_BUTTON_NEXT");
		const button = bottomButton(label, "disabled js-next");
		this.el.insertAdjacentHTML("beforeend", String(button));
	}

	/** What is known shows at once, and what there is is asked anew: a size may have sold out. */
	#load(): void {
		const { model } = this;
		const load = () =>
			fetchProduct(model, (error) => {
				if (error && !error.isAborted) context.pubsub.trigger("error", error);
			});
		if (model.get("code")) load();
		else this.listenToOnce(model, "change:code", load);
	}

	/** A size that was kept in another colour may be sold out there. */
	#canConfirm(): boolean {
		const { model, selectedSKU } = this;
		return selectedSKU !== undefined && !isSoldOutOnline(model, selectedSKU);
	}

	#track(event: ProductEvent): void {
		const products = [this.model];
		context.pubsub.trigger("analytics", event, { products, quantity: 1 });
	}
}
