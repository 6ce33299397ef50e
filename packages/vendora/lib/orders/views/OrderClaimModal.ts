import context from "ambientbox";
import type { FieldValues, ModalViewOptions } from "paneworks";
import { l } from "../../core/country/localizations";
import { type Optional, readOptional } from "../../core/helpers/readOptional";
import { sendCovered } from "../../core/requests/sendCovered";
import BarModal from "../../core/views/BarModal";
import Order from "../Order";
import OrderClaimFormView from "./OrderClaimFormView";

/** Gets no arguments when the customer closes the dialog without an answer of the shop. */
type ClaimCallback = (error?: unknown, order?: Order) => void;

interface OrderClaimModalOptions extends ModalViewOptions {
	/** Whether the dialog closes when the shop has answered. */
	autoClose?: boolean;
}

/** Adds an order that was placed without an account to the customer's orders. */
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
		...args: Optional<OrderClaimModalOptions, ClaimCallback>
	): OrderClaimModal {
		const [options, callback] = readOptional(args);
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
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	override onNavigationLeftSideClick(): void {
		this.onCancel();
	}

	override onCancel(): void {
		this.close();
	}

	/** The form itself shows why a number is invalid. */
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
