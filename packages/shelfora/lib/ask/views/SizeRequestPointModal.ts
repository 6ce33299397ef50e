import context from "ambientbox";
import { create } from "classbin";
import type { ViewStack } from "layerdeck";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import { type Optional, utils } from "vendora";
import type ProductsRequestedPicking from "../../follow/ProductsRequestedPicking";
import type PickingId from "../../visit/PickingId";
import type LocalPendingProductsPicking from "../LocalPendingProductsPicking";
import type SizeRequestPointPage from "./SizeRequestPointPage";

/** The customer's number, the products to request, and those requested today. */
export interface RequestPointRecords {
	model?: PickingId;
	collection?: LocalPendingProductsPicking;
	productsRequestedPicking?: ProductsRequestedPicking;
}

export interface RequestPointOptions
	extends RequestPointRecords,
		Omit<NavigationModalViewOptions, keyof RequestPointRecords> {}

type Callback = () => void;

/** The dialog in which the customer requests products. Raises "close" when it has gone. */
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

	/**
	 * Opens the dialog. If it is open already, takes it back to its first page and returns it;
	 * the callback is never called then.
	 */
	static present(
		...args: Optional<RequestPointOptions, Callback>
	): SizeRequestPointModal {
		const [options = {}, done] = utils.readOptional(args);
		const { viewstack = context.viewstack } = options;
		if (!viewstack) throw new Error("Viewstack is not initialized!");
		const open = viewstack.getFirstInstanceFromClassType(SizeRequestPointModal);
		if (open) {
			open.getSubView<ViewStack>("viewstack")?.clearStack(1);
			return open;
		}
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

	/**
	 * Called whenever the dialog closes, also by the phone's back button, or because a link
	 * opens a page.
	 */
	override onPop(): void {
		super.onPop();
		this.trigger("close");
	}
}
