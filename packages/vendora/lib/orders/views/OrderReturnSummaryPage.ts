/*
 * Shows the entries of an `OrderReturn` with the address, and sends the return after a last
 * question. Rows are subviews named after the id of their entry, and `onChangeEntries` uses these
 * names to drop rows whose entry has left the model. Sending and closing an emptied page share the
 * guard `#sendOnce`, so they don't get in each other's way. After success the page with the thanks
 * opens and this one closes.
 */
import type { EventTable } from "modelbase";
import { addContent, setContent } from "paneworks";
import type Address from "../../addresses/Address";
import { l } from "../../core/country/localizations";
import { once } from "../../core/requests/once";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreBarView from "../../core/views/bars/CoreBarView";
import bottom_button from "../../core/views/bottom_button";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import type OrderReturn from "../OrderReturn";
import type OrderReturnEntry from "../OrderReturnEntry";
import { sendReturn } from "../sendReturn";
import { confirmReturn } from "./confirmReturn";
import OrderEntryView from "./OrderEntryView";
import OrderReturnThankYouPage from "./OrderReturnThankYouPage";
import order_return_summary from "./order_return_summary";
import "./OrderReturnPages.css";

interface OrderReturnSummaryPageOptions extends CorePageOptions {
	model: OrderReturn;
	shippingAddress?: Address;
}

/** Shows all pieces that go back, and sends the return once the customer has confirmed it. */
export default class OrderReturnSummaryPage extends CorePage<OrderReturnSummaryPageOptions> {
	declare model: OrderReturn;
	readonly #parts = new ViewParts(this.cache.content);
	readonly #sendOnce = once();
	override bar = new CoreBarView({
		title: l("ORDERS->RETURN_SUMMARY_PAGE_TITLE"),
		addClass: "order-return-summary-page-bar",
	});

	constructor(options: OrderReturnSummaryPageOptions) {
		super(options);
		this.debounce("onConfirm");
		// Entries can leave the model while the page is open, and the rows and the address have to
		// follow.
		this.listenTo(this.model.entries, "update", this.onChangeEntries);
	}

	override addClass(): string {
		return "order-return-summary-page";
	}

	override events(): EventTable {
		return { "click .js-confirm": "onConfirm" };
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) {
			setContent(this.cache.content, order_return_summary());
			const label = l("ORDERS->RETURN_SUMMARY_PAGE_CONFIRM_BUTTON");
			const button = bottom_button(label, "js-confirm");
			// The button goes into the page element and not into the content, which holds the
			// template.
			addContent(this.el, button);
		}
		const { shippingAddress } = this.options;
		this.#parts.show("address-block", shippingAddress !== undefined);
		// An address that has gone is overwritten with empty text as well as hidden, so the old
		// one doesn't stay in the page.
		this.#parts.write("address", String(shippingAddress ?? ""));
		for (const entry of this.model.entries.models) this.#showEntry(entry);
		return this;
	}

	/** Removes the rows of pieces that can't go back any more. If no exchange is left, the address can change, too. */
	onChangeEntries(): void {
		const { entries } = this.model;
		// `Object.keys` makes a list of its own, so subviews can be removed during the loop.
		for (const name of Object.keys(this.views)) {
			// "return-entry-7" gives the id "7". Any other subview gives no match, hence no id,
			// and is left alone.
			const [, id] = /^return-entry-(.*)/.exec(name) ?? [];
			if (!id || entries.get(id)) continue;
			this.getSubView(name)?.el.remove();
			this.removeSubView(name);
		}
		// `onRender` reads the address from the options, so it has to be copied there before the
		// render.
		this.options.shippingAddress = this.model.shippingAddress;
		this.render();
		// An empty return has nothing to send, so the page closes. This goes through the guard
		// without a release. If a request holds the guard, the last callback in `#send` looks for
		// an empty return again and closes the page then.
		if (entries.length === 0) this.#sendOnce(() => this.close());
	}

	onConfirm(): void {
		this.#sendOnce((release) =>
			confirmReturn((isConfirmed) => {
				// After a no, or when the page has been destroyed during the question, the guard
				// is released and nothing is sent.
				if (isConfirmed && !this.isDestroyed()) this.#send(release);
				else release();
			}),
		);
	}

	#send(release: () => void): void {
		const { model } = this;
		// The return carries the town under the name `city`: { town: "Bologna", id: 3 } becomes {
		// id: 3, city: "Bologna" }. The other attributes stay as they are.
		const { town, ...address } = model.shippingAddress?.attributes ?? {};
		if (model.shippingAddress)
			model.set("shippingAddress", { ...address, city: town });
		sendCovered(
			(_handlers, done) => sendReturn(model, done),
			() => this.#thank(),
			() => {
				release();
				if (model.entries.length === 0) this.close();
			},
		);
	}

	/** Opens the page with the thanks, and removes this page, so that the customer goes back to the order. */
	#thank(): void {
		const state = this.getState();
		const page = new OrderReturnThankYouPage({
			state,
			swipeBack: false,
			animated: true,
		});
		page.open();
		this.close();
	}

	#showEntry(entry: OrderReturnEntry): void {
		const { orderEntry } = entry;
		// The prefix must match the pattern in `onChangeEntries`, or rows of removed entries would
		// stay. An entry without an `orderEntry` gets no row.
		const name = `return-entry-${entry.id}`;
		const shown = this.getSubView(name);
		if (shown) shown.render();
		else if (orderEntry)
			this.createSubView(
				name,
				OrderEntryView,
				{
					model: orderEntry,
					orderReturn: this.model,
					orderReturnEntry: entry,
					hideActionButtons: true,
				},
				".js-entries",
			);
	}
}
