/*
 * Lets a customer pick a colour or a size of a product in a sheet that shows one pane at a time.
 * The first render writes the frame and sets the status, and entering a status draws its pane;
 * later renders, set off by changes in the colours or the stock, redraw just the current pane. A
 * click on a cell is looked up in the matching collection, then #choose marks the cell, raises the
 * event and closes the sheet. A sold-out size can be refused with an error message instead, which
 * leaves the sheet open.
 */
import context from "ambientbox";
import { Collection, type EventTable } from "modelbase";
import { html, ModalView, type ModalViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { isInStore } from "../../core/position/currentStore";
import ViewParts from "../../core/views/ViewParts";
import type ColorVariant from "../ColorVariant";
import type ColorVariants from "../ColorVariants";
import { isSoldOut } from "../isSoldOut";
import type Product from "../Product";
import ProductSizeGuide from "../ProductSizeGuide";
import type SizeVariant from "../SizeVariant";
import type SizeVariants from "../SizeVariants";
import ProductSizeGuideModal from "./ProductSizeGuideModal";
import product_selector_modal from "./product_selector_modal";
import { colorCells, sizeCells } from "./selector_cells";
import "./ProductSelectorModal.css";

export type SelectorStatus = "color" | "size";

/** Gets the choice of the customer, and null when the sheet has closed. */
type SelectorCallback = (choice: ColorVariant | SizeVariant | null) => void;

interface ProductSelectorModalOptions extends ModalViewOptions {
	/** The pane that is shown first. */
	status?: SelectorStatus;
	product?: Product | null;
	/**
	 * Required unless disableColorVariants is set; without it the constructor throws.
	 */
	colorVariants?: ColorVariants;
	sizeVariants: SizeVariants;
	/** Whether the customer can choose a size only. */
	disableColorVariants?: boolean;
	/** The present choice. The names of the two labels are misspelt on purpose: callers use them. */
	productCode?: string;
	sku?: string;
	slectedColor?: string;
	slectedSize?: string;
	/** Whether a size that is sold out can't be chosen. */
	showError?: boolean;
}

const POP_MS = 600;

/**
 * A sheet with the colours and the sizes of a product. Raises "color:select" (colour) or
 * "size:select" (size), and "close" when it goes.
 */
export default class ProductSelectorModal extends ModalView<ProductSelectorModalOptions> {
	static readonly SELECTOR_STATUS_COLOR = "color";
	static readonly SELECTOR_STATUS_SIZE = "size";

	/**
	 * The size cells are worked out from this field, not from the options. The stock listener is
	 * bound once, in the constructor, so assigning another product here does not make the sheet
	 * follow that product's stock.
	 */
	product: Product | null | undefined;
	readonly #parts = new ViewParts(this.el);

	constructor(options: ProductSelectorModalOptions) {
		super(options);
		const { colorVariants, disableColorVariants, sizeVariants } = this.options;
		requireCollection({ sizeVariants });
		if (!disableColorVariants) requireCollection({ colorVariants });
		this.product = this.options.product;
		// The names here and in events() are strings, so renaming either handler means changing
		// both places.
		this.debounce("onColorSelect");
		this.debounce("onSizeSelect");
		if (colorVariants)
			this.listenTo(colorVariants, "update reset", this.render);
		if (this.product)
			this.listenTo(this.product, "stock:fetch stock:change", this.render);
	}

	/** Calls back with the choice, and once more when the sheet has closed. */
	static showModal(
		options: ProductSelectorModalOptions,
		done: SelectorCallback = () => {},
	): ProductSelectorModal {
		const modal = new ProductSelectorModal(options);
		modal.once("color:select size:select", done);
		// The null also follows a choice, so on its own it does not mean that the customer
		// cancelled.
		return modal.open(() => done(null));
	}

	override defaults(): ModalViewOptions {
		return { ...super.defaults(), buttons: {}, scroll: false };
	}

	override addClass(): string {
		return "product-selector-modal sheet";
	}

	override events(): EventTable {
		return {
			"click .js-product-color-selector-button": "onColorSelectorClick",
			"click .js-product-size-selector-button": "onSizeSelectorClick",
			"click .js-color-selector": "onColorSelect",
			"click .js-size-selector": "onSizeSelect",
			"click .js-size-guide": "onSizeGuideClick",
			"click .js-overlay, .js-close": "onOverlayClick",
		};
	}

	getAnimationPopDuration(): number {
		return POP_MS;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// The frame is already there, so a repeated render keeps the pane the customer switched
		// to. Going on would put the sheet back on its opening status.
		if (rendered) {
			this.#showPane();
			return this;
		}
		const { status, disableColorVariants } = this.options;
		setContent(this.cache.content, product_selector_modal());
		this.#parts.show("product-color-selector-button", !disableColorVariants);
		// Comes after setContent because drawing a pane writes into parts of that frame.
		this.changeStatus(status ?? ProductSelectorModal.SELECTOR_STATUS_COLOR);
		return this;
	}

	renderColorVariants(): void {
		const { colorVariants, productCode, slectedColor = "" } = this.options;
		const colors = colorVariants?.models ?? [];
		const cells = colorCells(colors, productCode);
		this.#parts.write("color-value", slectedColor);
		this.#parts.write("colors", html`${cells}`);
	}

	renderSizeVariants(): void {
		const { product } = this;
		const { sizeVariants, sku, slectedSize = "" } = this.options;
		// With no product there is no stock to ask about, so every size counts as missing.
		const isMissing = (size: string | number) =>
			!product || isSoldOut(product, size);
		const cells = sizeCells(sizeVariants.models, sku, isMissing);
		this.#parts.write("size-value", slectedSize);
		this.#parts.write("sizes", html`${cells}`);
	}

	override onEnterStatus(): void {
		this.#showPane();
	}

	onColorSelectorClick(): void {
		this.changeStatus(ProductSelectorModal.SELECTOR_STATUS_COLOR);
	}

	onSizeSelectorClick(): void {
		this.changeStatus(ProductSelectorModal.SELECTOR_STATUS_SIZE);
	}

	onColorSelect({ currentTarget }: JQuery.ClickEvent): void {
		const color = this.options.colorVariants?.get(currentTarget.value);
		if (color) this.#choose("color:select", color, currentTarget);
	}

	onSizeSelect({ currentTarget }: JQuery.ClickEvent): void {
		const { showError, sizeVariants } = this.options;
		const size = sizeVariants.get(currentTarget.value);
		if (!size) return;
		// Reads the class on the clicked cell, so the answer is as old as the last drawing of the
		// pane. With showError set, a disabled cell leads to the message below; without showError
		// the same cell is chosen like any other.
		const isMissing = currentTarget.classList.contains("disabled");
		if (!showError || !isMissing) {
			this.#choose("size:select", size, currentTarget);
			return;
		}
		const label = { size: size.getLocalSize() || "none" };
		const text = isInStore()
			? l("PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE", label)
			: l("PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE", label);
		context.pubsub.trigger("error", text);
	}

	onSizeGuideClick(): void {
		const curvy = this.product?.get("curvy");
		const model = new ProductSizeGuide({}, { curvy });
		ProductSizeGuideModal.showModal({ model });
		// Fetched after the guide is open: its constructor is already listening for "sync" and
		// "error" by then, so the result can't arrive unnoticed.
		model.fetch();
	}

	onOverlayClick(): void {
		this.trigger("close");
		this.close();
	}

	onBeforePop(): void {
		this.trigger("close");
	}

	#choose(
		event: string,
		choice: ColorVariant | SizeVariant,
		cell: HTMLElement,
	): void {
		// Moves the mark within the row of cells: the clicked one gains "selected" and its
		// siblings lose it, so one cell at most carries it.
		for (const other of cell.parentElement?.children ?? [])
			other.classList.toggle("selected", other === cell);
		// Raised before closing, so that a caller of showModal gets the choice ahead of the final
		// null.
		this.trigger(event, choice);
		this.close();
	}

	/** Shows the colours or the sizes. The button of the other pane stays enabled, and opens it. */
	#showPane(): void {
		const isColor = this.status === ProductSelectorModal.SELECTOR_STATUS_COLOR;
		this.el.ariaLabel = isColor
			? l("PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL")
			: l("PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL");
		this.cache.$content
			.toggleClass("color-selector", isColor)
			.toggleClass("size-selector", !isColor);
		// The mark goes to the button of the pane that is not shown: while colours are shown, the
		// size button has it. It is for looks, as the click handlers of both buttons switch panes
		// without checking it.
		this.#parts.mark("product-color-selector-button", "disabled", !isColor);
		this.#parts.mark("product-size-selector-button", "disabled", isColor);
		this.#showCurrentColor();
		if (isColor) this.renderColorVariants();
		else this.renderSizeVariants();
	}

	#showCurrentColor(): void {
		const { colorVariants, productCode } = this.options;
		const url = colorVariants?.get(productCode ?? "")?.getImageUrl();
		// Without a picture the button is marked empty and the preview gets null for its source.
		this.#parts.mark("product-color-selector-button", "empty", !url);
		this.#parts.setAttribute("color-preview", "src", url || null);
	}
}

/**
 * Takes an object so that the key can name the culprit: { sizeVariants: undefined } throws
 * "sizeVariants must be a collection".
 */
function requireCollection(options: Record<string, unknown>): void {
	for (const [name, value] of Object.entries(options))
		if (!(value instanceof Collection))
			throw new Error(`${name} must be a collection`);
}
