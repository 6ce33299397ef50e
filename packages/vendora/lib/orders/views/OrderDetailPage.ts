import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { buildElement, setContent } from "paneworks";
import { openInSystem } from "platform/inAppBrowser";
import { isExchangeEnabled } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import { newDiv } from "../../core/helpers/dom";
import { readFaults } from "../../core/records/faults";
import {
	type Failure,
	isCancelled,
	isRefused,
} from "../../core/requests/failures";
import CoreBarView from "../../core/views/bars/CoreBarView";
import bottom_button from "../../core/views/bottom_button";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import { followCard } from "../../loyalty/followCard";
import { nameOrder } from "../nameOrder";
import type Order from "../Order";
import type OrderEntry from "../OrderEntry";
import OrderReturn from "../OrderReturn";
import type OrderReturnEntry from "../OrderReturnEntry";
import OrderEntryView from "./OrderEntryView";
import OrderReturnEditAddressPage from "./OrderReturnEditAddressPage";
import OrderReturnSummaryPage from "./OrderReturnSummaryPage";
import order_detail_page from "./order_detail_page";
import { getSections, type Section } from "./orderSections";
import { showFooter, showHeader } from "./showOrder";
import "./OrderDetailPage.css";

interface OrderDetailPageOptions extends CorePageOptions {
	/** The order. At first it may have only its code. */
	model: Order;
}

/** Shows an order with the state and the price of each piece, and lets the customer return pieces. */
export default class OrderDetailPage extends CorePage<OrderDetailPageOptions> {
	declare model: Order;
	/** The pieces that the customer has chosen to return. The choice is lost when the page closes. */
	readonly orderReturn = new OrderReturn({
		orderCode: this.options.model.get("code"),
	});
	readonly #parts = new ViewParts(this.el);
	readonly #footer = buildElement(
		bottom_button("", "js-request-return-button"),
	);
	override bar = new CoreBarView({
		title: nameOrder(this.options.model.get("code")),
		addClass: "order-page-bar back-bar",
	});

	/** A summary of the sections that the page shows, by which a change is noticed. */
	#shownSections = "";

	constructor(options: OrderDetailPageOptions) {
		super(options);
		const { model, orderReturn } = this;
		this.debounce("onTrackShipment");
		this.debounce("onRequestReturn");
		this.#takeAddress();
		followCard(this, () => this.render());
		this.listenTo(model, "change sync", this.onChangeOrder);
		this.listenTo(model, "error", this.#onError);
		this.listenTo(
			orderReturn.entries,
			"update reset",
			this.onChangeReturnEntries,
		);
	}

	override addClass(): string {
		return "order-detail-page";
	}

	override events(): EventTable {
		return {
			"click .js-track-button": "onTrackShipment",
			"click .js-request-return-button": "onRequestReturn",
			"click .js-retry": "onRetry",
		};
	}

	/** An order that was opened by its code alone stays hidden until the shop has answered. */
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) {
			setContent(this.cache.content, order_detail_page());
			this.el.append(this.#footer);
		}
		const { model } = this;
		this.#parts.show("order", this.#isKnown);
		showHeader(this.#parts, model);
		this.#showRecipient();
		this.renderOrderEntries();
		showFooter(this.#parts, model);
		this.updateReturnAndExchangeableButton(true);
		return this;
	}

	/** Shows the button to the summary while at least one piece is chosen, in the next frame or `now`. */
	updateReturnAndExchangeableButton(now = false): void {
		if (!now) {
			this.requestAnimationFrame(() => {
				if (this.rendered) this.updateReturnAndExchangeableButton(true);
			});
			return;
		}
		const { length: number } = this.orderReturn.entries;
		const label = isExchangeEnabled()
			? l("ORDERS->REQUEST_RETURN_AND_EXCHANGEABLE", { number })
			: l("ORDERS->REQUEST_RETURN", { number });
		this.#parts.write("request-return-button", label);
		this.#footer.hidden = number === 0;
	}

	/** Shows the address that the customer enters for an exchange. Misspelt on purpose: callers use this name. */
	listenerOnAdressChange(row: OrderEntryView): void {
		this.listenTo(row, "confirm-shipping-address-change", this.#showRecipient);
	}

	/** Each row is made once. A new answer of the shop only moves it to its section. */
	renderOrderEntries(): void {
		const sections = getSections(this.model);
		const summary = JSON.stringify(
			sections.map(({ header, name, rows }) => [
				name,
				String(header ?? ""),
				rows.map(({ cid }) => cid),
			]),
		);
		if (summary === this.#shownSections) return;
		this.#shownSections = summary;
		// jQuery's `empty` would remove the handlers of the rows.
		this.#parts
			.find("sections")
			?.replaceChildren(...sections.map((one) => this.#createSection(one)));
	}

	/** The button exists only when its value is a web URL. */
	onTrackShipment({ currentTarget }: JQuery.TriggeredEvent): void {
		openInSystem(currentTarget.value);
	}

	/**
	 * Opens the summary of the return. For an exchange of an order that was collected in a store, the
	 * customer first enters an address.
	 */
	onRequestReturn(): void {
		const state = this.getState();
		const { orderReturn: model } = this;
		const { shippingAddress } = model;
		const isFromStore = this.model.isClickAndCollect();
		const lacksAddress =
			isFromStore && model.hasRequestForExchange() && !model.hasOwnAddress;
		const page = lacksAddress
			? new OrderReturnEditAddressPage({ state, model, isFromStore })
			: new OrderReturnSummaryPage({ state, model, shippingAddress });
		page.open();
	}

	/** When no piece is exchanged any more, the courier comes to the address of the order again. */
	onChangeReturnEntries(): void {
		const { orderReturn } = this;
		if (!orderReturn.hasRequestForExchange()) orderReturn.hasOwnAddress = false;
		this.#takeAddress();
		if (this.rendered) this.#showRecipient();
		this.updateReturnAndExchangeableButton();
	}

	/** Removes the requests for pieces that can't be returned or exchanged any more. */
	onChangeOrder(): void {
		const { entries } = this.orderReturn;
		this.hideLoadFailure();
		this.#takeAddress();
		entries.remove(entries.filter((entry) => !isPossible(entry, this.model)));
		this.render();
	}

	onRetry(): void {
		this.hideLoadFailure();
		requireClass("OrdersController").fetchOrder(this.model);
	}

	/** Whether the shop has told more of the order than its code. */
	get #isKnown(): boolean {
		return Object.keys(this.model.attributes).length > 1;
	}

	#takeAddress(): void {
		const { shippingAddress } = this.model;
		if (shippingAddress && !this.orderReturn.hasOwnAddress)
			this.orderReturn.shippingAddress = shippingAddress.clone();
	}

	#showRecipient(): void {
		const { shippingAddress } = this.orderReturn;
		this.#parts.write("recipient-value", String(shippingAddress ?? ""));
	}

	/** When the shop doesn't know the order, the page shows the shop's own words. */
	#onError(_order: Order, failure: Failure): void {
		if (this.#isKnown || isCancelled(failure)) return;
		const [fault] = isRefused(failure, [404]) ? readFaults(failure) : [];
		this.showLoadFailure(fault?.message);
	}

	#createSection({ className, header, name, rows }: Section): HTMLElement {
		const block = newDiv({ className });
		if (header)
			setContent(newDiv({ className: "group-header" }, block), header);
		for (const row of rows) {
			const view = this.#findRow(`${name}-entry-${row.cid}`, row);
			block.append(view.el);
			view.render();
		}
		return block;
	}

	#findRow(name: string, model: OrderEntry): OrderEntryView {
		const known = this.getSubView<OrderEntryView>(name);
		if (known) return known;
		const { orderReturn } = this;
		const view = new OrderEntryView({ model, orderReturn });
		this.addSubView(name, view);
		this.listenerOnAdressChange(view);
		return view;
	}
}

function isPossible(request: OrderReturnEntry, order: Order): boolean {
	const { orderEntry: row } = request;
	if (!row || !order.entries.includes(row) || row.get("returned") === true)
		return false;
	return request.isExchange() ? row.isExchangeable() : row.isReturnable();
}
