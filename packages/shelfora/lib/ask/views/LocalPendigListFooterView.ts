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
import type LocalPendingProductsPicking from "../LocalPendingProductsPicking";

interface ListFooterOptions extends Omit<BaseViewOptions, "collection"> {
	collection?: LocalPendingProductsPicking;
}

/** Many changes at once are one. */
const CHANGE_WAIT_MS = 100;

/** The button that asks the staff for all of the list. So written by everybody who makes it by name. */
export default class LocalPendigListFooterView extends CoreView<ListFooterOptions> {
	declare collection: LocalPendingProductsPicking | undefined;
	#isAsking = false;

	constructor(options: ListFooterOptions) {
		super(options);
		this.debounce("onRequest");
		const change = debounceTrailing(() => this.onChange(), CHANGE_WAIT_MS);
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
		const products = this.collection?.length ?? 0;
		this.el.hidden = products === 0;
		this.$(".js-request").text(
			l("LOCAL-PENDIG-LIST-FOOTER->BUTTON_REQUEST", { products }),
		);
	}

	onChange(): void {
		this.render();
	}

	/** However often she taps, the staff are asked once. */
	onRequest(): void {
		const { collection } = this;
		const products = [...(collection?.models ?? [])];
		if (this.#isAsking || !collection || products.length === 0) return;
		this.#isAsking = true;
		utils.sendCovered(
			(_handlers, done) => collection.createRequest(done),
			() => {
				const { pubsub } = context;
				this.#isAsking = false;
				pubsub.trigger("notify", describeSuccess(products.length));
				for (const product of products) {
					const report = { products: [product], quantity: 1 };
					pubsub.trigger("analytics", "picking_request_confirm", report);
				}
			},
			() => {
				this.#isAsking = false;
			},
		);
	}
}

/** The languages leave the count out, and some begin with a small letter. */
function describeSuccess(products: number): string {
	const text = l("LOCAL-PENDIG-LIST-FOOTER->REQUEST_SUCCESS", { products });
	return text.charAt(0).toUpperCase() + text.slice(1);
}
