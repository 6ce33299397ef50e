/*
 * Fills an `OrderReturn` from the ticks in a list of order entries and sends it. A tick goes from
 * the row view to `onEntryCheck`, which asks for a reason and notes the answer in the model's
 * entries. A change of these entries updates the confirm button, so no handler has to do that
 * itself. Confirming runs through a question and then `#send`, both under one guard. After success
 * the page closes and then raises "notify".
 */
import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { setContent } from "paneworks";
import { getCustomerServicePhoneNumber } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import { sanitizeTel } from "../../core/helpers/sanitizeTel";
import { once } from "../../core/requests/once";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import { toggleActive } from "../../core/views/toggleActive";
import ViewParts from "../../core/views/ViewParts";
import { noteAnswer } from "../noteAnswer";
import type Order from "../Order";
import type OrderEntry from "../OrderEntry";
import type OrderReturn from "../OrderReturn";
import OrderReturnEntry from "../OrderReturnEntry";
import { sendReturn } from "../sendReturn";
import { confirmReturn } from "./confirmReturn";
import OrderEntryView from "./OrderEntryView";
import OrderReturnMotivationModal from "./OrderReturnMotivationModal";
import order_return_page from "./order_return_page";
import "./OrderReturnPages.css";

interface OrderReturnPageOptions extends CorePageOptions {
	/** Without an order the page stays empty. */
	order?: Order;
	/** The return that the page fills and sends. */
	model: OrderReturn;
}

const QUESTIONS = "/info/order-info/returns-refunds";

/**
 * Lists the pieces of an order. The customer ticks the pieces to send back, and gives a reason for
 * each. The questions and answers and the phone number of the customer service are below them. No
 * screen of the app opens this page: callers create it by its name.
 */
export default class OrderReturnPage extends CorePage<OrderReturnPageOptions> {
	declare model: OrderReturn;
	readonly #parts = new ViewParts(this.cache.content);
	/**
	 * Guards the question and the request together. The paths that leave the page open call
	 * `release`, so that the customer can try again.
	 */
	readonly #sendOnce = once();
	override bar = new CoreBarView({
		title: l("ORDERS->RETURN_PAGE_TITLE"),
		addClass: "order-return-bar back-bar",
	});

	constructor(options: OrderReturnPageOptions) {
		super(options);
		for (const handler of ["onEntryClick", "onReturnConfirm", "onFaqClick"])
			this.debounce(handler);
		// The handlers for rows change the entries and leave the button alone. This listener keeps
		// its count in step.
		this.listenTo(this.model.entries, "update reset", this.updateConfirmButton);
	}

	override addClass(): string {
		return "order-return-page";
	}

	override events(): EventTable {
		return {
			"click .js-return-confirm": "onReturnConfirm",
			"click .js-faq": "onFaqClick",
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const { content } = this.cache;
		const { order } = this.options;
		// The template is filled in once. Later renders keep it, with its rows and ticks, and
		// update what is inside.
		if (!rendered) {
			const phone = getCustomerServicePhoneNumber() ?? "";
			setContent(content, order_return_page(phone, sanitizeTel(phone)));
		}
		content.style.opacity = order ? "1" : "0";
		for (const row of order?.entries.models ?? []) this.#showRow(row);
		this.updateConfirmButton();
		return this;
	}

	updateConfirmButton(): void {
		// The count is read inside the frame, not before it, so the label shows the entries as
		// they are then. One entry gives "Confirm return (1 product)" and an active button, none
		// gives "(0 products)" and an inactive one.
		this.requestAnimationFrame(() => {
			const { length: products } = this.model.entries;
			const label = l("ORDERS->CONFIRM_RETURN_REQUEST", { products });
			this.#parts.write("return-confirm", label);
			toggleActive(this.$(".js-return-confirm"), products > 0);
		});
	}

	/** Asks for the reason. Without one the box is unticked again. */
	onEntryCheck(view: OrderEntryView, isTicked: unknown): void {
		const row = view.model;
		const { entries } = this.model;
		// Entries are looked up by the `cid` of the row and not by product code, so two rows with
		// the same product don't share a reason.
		const known = entries.get(row.cid);
		if (!isTicked) {
			if (known) entries.remove(known);
			return;
		}
		// The modal gets a new entry with the same attributes. If the customer closes it without
		// an answer, the known entry still has its old reason.
		const model = known && new OrderReturnEntry({ ...known.attributes });
		const images = known?.get("images");
		OrderReturnMotivationModal.showModal({ model, images }, (answer) => {
			if (!answer) {
				// A fresh tick without a reason is taken back. A piece that already had a reason
				// keeps both its tick and that reason.
				if (!known) view.setCheckboxValue(false);
				return;
			}
			// A changed reason keeps the number that the entry already has. A new entry takes the
			// product code.
			const entryNumber = known?.get("entryNumber") ?? row.product.get("code");
			noteAnswer(entries, row, { ...answer, entryNumber });
		});
	}

	/** Lets the customer change the reason of a ticked piece. */
	onEntryClick(view: OrderEntryView): void {
		const isKnown = this.model.entries.get(view.model.cid) !== undefined;
		// Without a noted entry there is no reason to change, so a click on an unticked row does
		// nothing here.
		if (view.getCheckboxValue() === true && isKnown)
			this.onEntryCheck(view, true);
	}

	onReturnConfirm(): void {
		// The button is switched a frame after the entries change, so a click can still arrive
		// when the last piece has just been unticked.
		if (this.model.entries.length === 0) return;
		this.#sendOnce((release) =>
			confirmReturn((isConfirmed) => {
				// The page may be gone by the time the question is answered. Then nothing is sent,
				// even after a yes.
				if (isConfirmed && !this.isDestroyed()) this.#send(release);
				else release();
			}),
		);
	}

	onFaqClick(): void {
		const state = this.getState();
		requireClass("BannersController").openBannersPage({
			state,
			path: QUESTIONS,
			title: l("ORDERS->RETURN_FAQ_IMPORTANT_TEXT"),
		});
	}

	#send(release: () => void): void {
		sendCovered(
			(_handlers, done) => sendReturn(this.model, done),
			() => {
				const text = l("ORDERS->RETURN_SUCCESS_MESSAGE");
				this.close();
				context.pubsub.trigger("notify", text);
			},
			release,
		);
	}

	#showRow(model: OrderEntry): void {
		// The name holds the `cid`, so a later render finds the row again. Otherwise it would add
		// a second row with its own listeners.
		const name = `entry-${model.cid}`;
		const known = this.getSubView(name);
		if (known) {
			known.render();
			return;
		}
		const view = new OrderEntryView({ model, checkable: true });
		this.listenTo(view, "check", this.onEntryCheck);
		this.listenTo(view, "click", (row) => this.onEntryClick(row));
		this.showSubView(name, view, ".js-entries");
	}
}
