/*
 * Shows the size tables of a guide in a dialog that can open before the guide has loaded. The
 * first render writes the fixed frame, and each render rebuilds the tables from the model, so the
 * "sync" or "error" that ends a fetch simply renders again.
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { html, type ModalViewOptions, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import BarModal from "../../core/views/BarModal";
import { toggleAccordion } from "../../core/views/toggleAccordion";
import ViewParts from "../../core/views/ViewParts";
import type ProductSizeGuide from "../ProductSizeGuide";
import product_size_guide_modal, { guide } from "./product_size_guide_modal";
import "./ProductSizeGuideModal.css";

interface ProductSizeGuideModalOptions extends ModalViewOptions {
	/** The guide, which may still be on its way. */
	model: ProductSizeGuide;
}

/** Tables of the measures of each size and its name in other countries. Raises "close". */
export default class ProductSizeGuideModal extends BarModal<ProductSizeGuideModalOptions> {
	/**
	 * Only declared, because the base constructor has to set it: a real field could be reset to
	 * undefined once super() returns.
	 */
	declare model: ProductSizeGuide;
	override readonly isPrivate = false;
	readonly #parts = new ViewParts(this.el);

	constructor(options: ProductSizeGuideModalOptions) {
		super(options);
		this.debounce("onClientServiceClick");
		// A failed fetch renders too, with whatever tables the model can give. The arrow function
		// keeps the arguments of the event away from render.
		this.listenTo(this.model, "sync error", () => this.render());
	}

	/** Calls back when the customer has closed the guide. */
	static showModal(
		options: ProductSizeGuideModalOptions,
		done: (isChosen: false) => void = () => {},
	): void {
		new ProductSizeGuideModal(options).open(() => done(false));
	}

	override addClass(): string {
		return "product-size-guide-modal";
	}

	override events(): EventTable {
		return {
			"click .js-client-service-button": "onClientServiceClick",
			"click .js-accordion": "onAccordionClick",
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// The frame is written once; a later render replaces just the contents of "guides".
		if (!rendered) setContent(this.cache.content, product_size_guide_modal());
		const tables = this.model.getTables();
		const subtitle = l("PRODUCTS->SIZE_GUIDE_FIRST_ACCORDION_SUBTITLE");
		const isCurvy = this.model.isCurvy();
		// The subtitle belongs to the first table of a guide that isn't curvy. With three tables,
		// index 0 gets it and 1 and 2 get undefined; in a curvy guide none has it.
		const guides = tables.map((table, index) =>
			guide(table, index === 0 && !isCurvy ? subtitle : undefined),
		);
		this.#parts.write("guides", html`${guides}`);
		return this;
	}

	onClientServiceClick(): void {
		requireClass("ContactUsController").openContactUsPage(context.state);
	}

	onAccordionClick({ currentTarget }: JQuery.ClickEvent): void {
		toggleAccordion(currentTarget);
	}

	protected override getTitle(): string {
		return l("PRODUCTS->PRODUCT_SELECTOR_SIZE_GUIDE_LABEL");
	}
}
