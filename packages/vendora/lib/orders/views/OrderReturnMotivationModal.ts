import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import { type Optional, readOptional } from "../../core/helpers/readOptional";
import type Product from "../../products/Product";
import OrderReturnEntry from "../OrderReturnEntry";
import OrderReturnMotivationPage from "./OrderReturnMotivationPage";

/** The customer's reason for returning a piece. */
export interface Motivation {
	motivationCode: string;
	description?: string;
	images?: string[];
	/** For an exchange alone: the size that the customer wants, and its product. */
	requestedSku?: string;
	product?: Product;
}

interface OrderReturnMotivationModalOptions extends NavigationModalViewOptions {
	/** The reason that was given before. The dialog changes this record. */
	model?: OrderReturnEntry;
	isExchange?: boolean;
	/** The product whose colours and sizes are offered in exchange. */
	product?: Product;
	images?: string[];
}

type Done = (answer: Motivation | null) => void;

/** Asks why a piece goes back, and for an exchange also which size and colour to send. */
export default class OrderReturnMotivationModal extends NavigationModalView<
	OrderReturnMotivationModalOptions,
	Parameters<Done>
> {
	#page: OrderReturnMotivationPage;

	constructor(options?: OrderReturnMotivationModalOptions) {
		super(options);
		const { isExchange, product, images } = this.options;
		const { model } = this;
		this.#page = new OrderReturnMotivationPage({
			state: this.getState(),
			model: model instanceof OrderReturnEntry ? model : new OrderReturnEntry(),
			isExchange,
			product,
			images,
			swipeBack: false,
			animated: false,
		});
		this.listenTo(this.#page, "close", () => this.onClose());
		this.listenTo(this.#page, "confirm", this.onConfirm);
	}

	/** Calls back once: with null when nothing was confirmed. */
	static showModal(
		...args: Optional<OrderReturnMotivationModalOptions, Done>
	): OrderReturnMotivationModal {
		const [options, done] = readOptional(args);
		const modal = new OrderReturnMotivationModal(options);
		return modal.open((answer = null) => done(answer));
	}

	override defaults() {
		return { ...super.defaults(), buttons: {}, isExchange: false };
	}

	override addClass(): string {
		return "order-return-motivation-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.getState()?.get("viewstack")?.pushView(this.#page);
		return this;
	}

	onConfirm(answer: Motivation): void {
		this.trigger("confirm", answer);
		this.answer(answer);
		this.close();
	}

	override onCancel(): void {
		this.onClose();
	}

	override onClose(): void {
		this.trigger("close");
		super.onClose();
	}
}
