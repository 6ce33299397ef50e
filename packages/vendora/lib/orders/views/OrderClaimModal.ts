import context from "ambientbox";
import type { FieldValues, ModalViewOptions } from "paneworks";
import { l } from "../../core/country/localizations";
import { sendCovered } from "../../core/requests/sendCovered";
import BarModal from "../../core/views/BarModal";
import Order from "../Order";
import OrderClaimFormView from "./OrderClaimFormView";

/** Without arguments when the customer gives it up. */
type ClaimCallback = (error?: unknown, order?: Order) => void;

interface OrderClaimModalOptions extends ModalViewOptions {
	/** Whether it closes with the shop's answer. */
	autoClose?: boolean;
}

/** Makes an order that was placed without an account the customer's. */
export default class OrderClaimModal extends BarModal<
	OrderClaimModalOptions,
	Parameters<ClaimCallback>
> {
	#order = new Order();
	#form = new OrderClaimFormView({
		state: this.getState(),
		model: this.#order,
	});

	constructor(options?: OrderClaimModalOptions) {
		super(options);
		this.listenTo(this.#form, "submit", this.onSubmit);
	}

	static showModal(
		options: OrderClaimModalOptions = {},
		callback?: ClaimCallback,
	): OrderClaimModal {
		return new OrderClaimModal({ autoClose: true, ...options }).open(callback);
	}

	protected override getTitle(): string {
		return l("ORDERS->CLAIM_ORDER_TITLE");
	}

	override addClass(): string {
		return "order-claim-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.$content[0]);
		return this;
	}

	override onNavigationLeftSideClick(): void {
		this.onCancel();
	}

	override onCancel(): void {
		this.close();
	}

	/** What is wrong with the number, the form shows. */
	onSubmit(values: FieldValues): void {
		const order = this.#order;
		order.set("code", String(values.code ?? "").trim());
		if (!order.isValid()) return;
		const request = { customAction: "claim", validate: false };
		sendCovered(
			(handlers) => order.save(null, { ...request, ...handlers }),
			() => {
				const text = l("ORDERS->CLAIM_ORDER_SUCCESS_MESSAGE");
				context.pubsub.trigger("notify", text);
				this.#end(null);
			},
			(failure) => this.#end(failure),
		);
	}

	#end(error: unknown): void {
		this.answer(error, this.#order);
		if (this.options.autoClose) this.close();
	}
}
