/*
 * Draws the button that sends the waiting products as one request, and hides it while there are
 * none. Additions, removals and resets of the collection lead to a delayed render, which reads the
 * current length for both the text and the visibility. A tap passes through a guard to
 * `createRequest`; once that succeeds, the products are reported in one message and in analytics
 * events.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import {
	type BaseViewOptions,
	debounceTrailing,
	html,
	setContent,
} from "paneworks";
import { CoreView, utils } from "vendora";
import { l } from "../../core/texts";
import type LocalPendingProductPicking from "../LocalPendingProductPicking";
import type LocalPendingProductsPicking from "../LocalPendingProductsPicking";

interface ListFooterOptions extends Omit<BaseViewOptions, "collection"> {
	collection?: LocalPendingProductsPicking;
}

/** Changes within this time lead to one render. */
const CHANGE_WAIT_MS = 100;

/** The button that requests the whole list. Misspelt on purpose: the class is created by this name. */
export default class LocalPendigListFooterView extends CoreView<ListFooterOptions> {
	declare collection: LocalPendingProductsPicking | undefined;
	readonly #parts = new utils.ViewParts(this.el);
	/**
	 * Success and failure both have to call the `release` that comes from here, or the button
	 * could not send another request.
	 */
	readonly #sendOnce = utils.once();

	constructor(options: ListFooterOptions) {
		super(options);
		this.debounce("onRequest");
		const change = debounceTrailing(() => this.onChange(), CHANGE_WAIT_MS);
		// Only the number of products is shown, so a change inside a product needs no render.
		if (this.collection)
			this.listenTo(this.collection, "add remove reset", change);
	}

	override addClass(): string {
		return "local-pending-list-footer";
	}

	override events(): EventTable {
		return { "click .js-request": "onRequest" };
	}

	override onRender(rendered: boolean): void {
		if (!rendered)
			setContent(
				this.el,
				html`<button type="button" class="important-button block-button js-request"></button>`,
			);
		// A missing collection counts as 0 and hides the button just as an empty list does.
		const products = this.collection?.length ?? 0;
		const text = l("LOCAL-PENDIG-LIST-FOOTER->BUTTON_REQUEST", { products });
		this.el.hidden = products === 0;
		this.#parts.write("request", text);
	}

	onChange(): void {
		this.render();
	}

	onRequest(): void {
		const { collection } = this;
		// The copy keeps the products for the report, even if the collection drops them while the
		// request is running.
		const products = [...(collection?.models ?? [])];
		if (!collection || products.length === 0) return;
		this.#sendOnce((release) =>
			utils.sendCovered(
				(_handlers, done) => collection.createRequest(done),
				() => {
					release();
					reportSuccess(products);
				},
				release,
			),
		);
	}
}

function reportSuccess(products: LocalPendingProductPicking[]): void {
	const { pubsub } = context;
	pubsub.trigger("notify", describeSuccess(products.length));
	// Three products give one message but three events, each with a single product and the
	// quantity 1.
	for (const product of products) {
		const report = { products: [product], quantity: 1 };
		pubsub.trigger("analytics", "picking_request_confirm", report);
	}
}

/** In some languages the text begins with a small letter, which becomes a capital one here. */
function describeSuccess(products: number): string {
	const text = l("LOCAL-PENDIG-LIST-FOOTER->REQUEST_SUCCESS", { products });
	return text.charAt(0).toUpperCase() + text.slice(1);
}
