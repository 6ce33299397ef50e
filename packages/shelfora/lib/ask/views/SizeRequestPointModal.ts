import context from "ambientbox";
import { create } from "classbin";
import type { ViewStack } from "layerdeck";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import type ProductsRequestedPicking from "../../follow/ProductsRequestedPicking";
import type PickingId from "../../visit/PickingId";
import type LocalPendingProductsPicking from "../LocalPendingProductsPicking";
import type SizeRequestPointPage from "./SizeRequestPointPage";

/** What the customer wants to ask for, and what she has asked for, under her number. */
export interface RequestPointRecords {
	model?: PickingId;
	collection?: LocalPendingProductsPicking;
	productsRequestedPicking?: ProductsRequestedPicking;
}

export interface RequestPointOptions
	extends RequestPointRecords,
		Omit<NavigationModalViewOptions, keyof RequestPointRecords> {}

type Callback = () => void;

/**
 * Over everything but the strip: what the customer wants the staff to bring. Raises "close"
 * when she has done with it.
 */
export default class SizeRequestPointModal extends NavigationModalView<RequestPointOptions> {
	readonly #page: SizeRequestPointPage;

	constructor(options: RequestPointOptions) {
		super(options);
		const { model, collection, productsRequestedPicking } = this.options;
		this.#page = create("SizeRequestPointPage", {
			model,
			collection,
			productsRequestedPicking,
			state: this.getState(),
			swipeBack: false,
			animated: false,
		});
		this.addSubView("sizeRequestPointPage", this.#page);
		this.listenTo(this.#page, "close", () => this.onClose());
	}

	/** There is one: who asks for it again gets the one that is open, and isn't called back. */
	static present(
		options: RequestPointOptions | Callback = {},
		done: Callback = () => {},
	): SizeRequestPointModal {
		if (typeof options === "function")
			return SizeRequestPointModal.present({}, options);
		const { viewstack = context.viewstack } = options;
		if (!viewstack) throw new Error("Viewstack is not initialized!");
		const open = viewstack.getFirstInstanceFromClassType(SizeRequestPointModal);
		if (open) return open;
		const { collections, models } = context;
		const modal = new SizeRequestPointModal({
			model: models.pickingId,
			collection: collections.localPendingProductsPicking,
			productsRequestedPicking: collections.productsRequestedPicking,
			...options,
			viewstack,
		});
		return modal.open(done);
	}

	override defaults(): NavigationModalViewOptions {
		return { ...super.defaults(), buttons: {}, scroll: false };
	}

	override addClass(): string {
		return "size-request-point-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered)
			this.getSubView<ViewStack>("viewstack")?.pushView(this.#page);
		return this;
	}

	override onCancel(): void {
		this.onClose();
	}

	/** Also by the phone's back button, or when a link leads elsewhere. */
	override onPop(): void {
		super.onPop();
		this.trigger("close");
	}
}
