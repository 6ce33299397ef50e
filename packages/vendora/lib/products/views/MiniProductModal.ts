import context from "ambientbox";
import { ModalView, type ModalViewOptions } from "paneworks";
import type Product from "../Product";
import MiniProductPage from "./MiniProductPage";

interface MiniProductModalOptions extends ModalViewOptions {
	model: Product;
}

type Callback = (isOpened?: false) => void;

/** The dialog around the sheet of a scanned product. Raises "openProduct" and "close". */
export default class MiniProductModal extends ModalView<MiniProductModalOptions> {
	declare model: Product;

	/** Calls back without a value when the customer opens the whole product, and with false when the sheet closes. */
	static showModal(
		options: MiniProductModalOptions,
		done: Callback = () => {},
	): MiniProductModal {
		const { state = context.state } = options;
		const modal = new MiniProductModal({ ...options, state });
		modal.once("openProduct", () => done());
		return modal.open(() => done(false));
	}

	override defaults(): ModalViewOptions {
		return { ...super.defaults(), buttons: {}, scroll: false };
	}

	/** The name of the sheet for the analysts. */
	getName(): string {
		return "mini-product-modal";
	}

	override addClass(): string {
		return "mini-product-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const page = this.createSubView(
			"miniProductPage",
			MiniProductPage,
			{ model: this.model, animated: false, swipeBack: false },
			".js-content",
		);
		this.listenTo(page, "close", this.onClose);
		this.listenTo(page, "openProduct", this.onOpenProductPage);
		return this;
	}

	override onCancel(): void {
		this.onClose();
	}

	override onClose(event?: JQuery.TriggeredEvent): void {
		this.trigger("close");
		super.onClose(event);
	}

	onOpenProductPage(): void {
		this.trigger("openProduct");
		this.onClose();
	}
}
