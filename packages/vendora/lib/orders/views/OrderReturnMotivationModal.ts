import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import type Product from "../../products/Product";
import OrderReturnEntry from "../OrderReturnEntry";
import OrderReturnMotivationPage from "./OrderReturnMotivationPage";

/** What a customer has said about a piece. */
export interface Motivation {
	motivationCode: string;
	description?: string;
	images?: string[];
	/** Only of an exchange: the size that she wants, and its product. */
	requestedSku?: string;
	product?: Product;
}

interface OrderReturnMotivationModalOptions extends NavigationModalViewOptions {
	/** What she has said before. The dialog changes it. */
	model?: OrderReturnEntry;
	isExchange?: boolean;
	/** What an exchange begins with. */
	product?: Product;
	images?: string[];
}

type Done = (answer: Motivation | null) => void;

/** Asks why a piece goes back, and for an exchange what she wants instead. */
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
		options: OrderReturnMotivationModalOptions = {},
		done: Done = () => {},
	): OrderReturnMotivationModal {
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
