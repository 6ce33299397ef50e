import context from "ambientbox";
import type { EventTable } from "modelbase";
import {
	type BaseViewOptions,
	CheckboxField,
	ImageView,
	isShown,
	setContent,
} from "paneworks";
import { l } from "../../core/country/localizations";
import type { Optional } from "../../core/helpers/readOptional";
import { cover } from "../../core/requests/covered";
import CoreView from "../../core/views/CoreView";
import { toggleAccordion } from "../../core/views/toggleAccordion";
import ViewParts from "../../core/views/ViewParts";
import { followCard } from "../../loyalty/followCard";
import { getProductPlaceholderImage } from "../../products/productCodes";
import type OrderEntry from "../OrderEntry";
import type OrderReturn from "../OrderReturn";
import type OrderReturnEntry from "../OrderReturnEntry";
import { askWhy, type RequestOptions } from "./askWhy";
import order_entry from "./order_entry";
import { isGiftCardRow, showPiece } from "./showPiece";
import "./OrderEntryView.css";

interface OrderEntryViewOptions extends BaseViewOptions {
	model: OrderEntry;
	/** The return of this order. Without one the row has no buttons to return or exchange. */
	orderReturn?: OrderReturn | null;
	/** The request that the row shows in the summary, where nothing can be changed. */
	orderReturnEntry?: OrderReturnEntry;
	hideActionButtons?: boolean;
	/** Whether the row has a box to tick in place of its buttons. */
	checkable?: boolean;
}

const PICTURE = { width: 100, height: 150 };

/** The numbers of the two buttons in the question "return or exchange?". */
const EXCHANGE = 1;
const RETURN = 2;

/**
 * A piece of an order, with buttons to return or exchange it. Raises
 * "confirm-shipping-address-change" (address) when the customer enters an address for an
 * exchange. A row with a box raises "check" (this view, whether it is ticked) and "click"
 * (this view).
 */
export default class OrderEntryView extends CoreView<OrderEntryViewOptions> {
	declare model: OrderEntry;
	readonly #parts = new ViewParts(this.el);
	readonly #image = new ImageView({
		src: pictureOf(this.options.model),
		size: "contain",
		viewport: PICTURE,
	});
	readonly #checkbox = this.options.checkable
		? createCheckbox(this.options.model)
		: undefined;

	constructor(options: OrderEntryViewOptions) {
		super(options);
		for (const handler of [
			"onReturnableClick",
			"onExchangeableClick",
			"onRemoveRequestClick",
			"onEditRequestClick",
		])
			this.debounce(handler);
		this.listenTo(this.model, "change", this.render);
		followCard(this, () => this.render());
		if (this.#checkbox)
			this.listenTo(this.#checkbox, "change", this.onCheckboxChange);
		const { orderReturn } = this.options;
		if (orderReturn)
			this.listenTo(orderReturn.entries, "update reset change", () =>
				this.refreshButtonsActions(),
			);
	}

	override defaults() {
		return { ...super.defaults(), orderReturn: null, hideActionButtons: false };
	}

	override addClass(): string {
		return "order-entry";
	}

	override events(): EventTable {
		return {
			"click .js-returnable": "onReturnableClick",
			"click .js-exchangeable": "onExchangeableClick",
			"click .js-edit-request": "onEditRequestClick",
			"click .js-remove-request": "onRemoveRequestClick",
			"click .js-order-entry-promo-discounts-header":
				"onClickPromoDiscountsHeader",
			"click .js-picture, .text": "onEntryClick",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			setContent(this.el, order_entry(`${this.cid}-summary`));
			this.showSubView("image", this.#image, ".js-picture");
			if (this.#checkbox)
				this.showSubView("checkbox", this.#checkbox, ".js-checkbox");
		}
		showPiece(this.#parts, this.model);
		this.#showActions();
	}

	/** Shows the buttons to return or exchange the piece, or the request that was made. */
	refreshButtonsActions(): void {
		this.requestAnimationFrame(() => {
			if (!this.rendered || this.isDestroyed()) return;
			const { activeElement } = document;
			this.#showActions();
			this.#moveFocusOn(activeElement);
		});
	}

	/** Offers an exchange first when the shop still has another size or colour. */
	onReturnableClick(): void {
		this.#checkStock((isThere) => {
			if (!isThere) {
				this.showModalForChangeAndExchange({ isExchange: false });
				return;
			}
			const question = {
				title: l("ORDERS->ENTRY_CONFIRM_TITLE_CHANGE_OR_RETURN"),
				message: l("ORDERS->ENTRY_CONFIRM_MESSAGE_CHANGE_OR_RETURN"),
				isChoice: true,
				buttonLabels: [
					l("ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_EXCHANGE"),
					l("ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_RETURN"),
				],
			};
			context.dialogs.confirm(question, (button) => {
				if (button !== EXCHANGE && button !== RETURN) return;
				this.showModalForChangeAndExchange({ isExchange: button === EXCHANGE });
			});
		});
	}

	onExchangeableClick(): void {
		this.#checkStock((isThere, error) => {
			if (isThere) this.showModalForChangeAndExchange({ isExchange: true });
			// Without an answer the piece may still be there: "no longer available" would be untrue.
			else if (error) context.pubsub.trigger("error", error);
			else
				context.dialogs.alert({
					title: l("ORDERS->ENTRY_TITLE_STOCK_NOT_AVAILABLE"),
					message: l("ORDERS->ENTRY_MESSAGE_STOCK_NOT_AVAILABLE"),
					buttonName: l("ORDERS->ENTRY_BUTTON_STOCK_NOT_AVAILABLE"),
				});
		});
	}

	onRemoveRequestClick(): void {
		const request = this.getRequest();
		if (request) this.options.orderReturn?.entries.remove(request);
	}

	onEditRequestClick(): void {
		const model = this.getRequest();
		if (model)
			this.showModalForChangeAndExchange({
				model,
				isExchange: model.isExchange(),
			});
	}

	/** Asks for the reason, and for an exchange also for the size and the address. */
	showModalForChangeAndExchange(
		...args: Optional<RequestOptions, () => void>
	): void {
		askWhy(this, ...args);
	}

	onEntryClick(): void {
		if (this.#checkbox) this.trigger("click", this);
	}

	onCheckboxChange(isTicked: unknown): void {
		this.trigger("check", this, isTicked);
	}

	setCheckboxValue(isTicked: boolean): void {
		this.#checkbox?.setValue(isTicked);
	}

	getCheckboxValue(): unknown {
		return this.#checkbox?.getValue();
	}

	onClickPromoDiscountsHeader({ currentTarget }: JQuery.TriggeredEvent): void {
		this.requestAnimationFrame(() => toggleAccordion(currentTarget));
	}

	override onDestroy(): void {
		if (!this.options.hideActionButtons) this.model.releaseProduct();
		super.onDestroy();
	}

	/** The customer's request for this piece, if there is one. */
	getRequest(): OrderReturnEntry | undefined {
		const { orderReturn, orderReturnEntry } = this.options;
		return orderReturnEntry ?? orderReturn?.entries.get(this.model.cid);
	}

	/** Covers the app meanwhile, and calls back only when the page is still open. */
	#checkStock(done: (isThere: boolean, error?: Error) => void): void {
		const uncover = cover();
		this.model.checkIfAvailableStocksForVariants((isThere, error) => {
			uncover();
			if (!this.isDestroyed()) done(isThere, error);
		});
	}

	/** When the button with the focus is hidden, moves the focus to the next one in its place. */
	#moveFocusOn(used: Element | null): void {
		if (!used || !this.el.contains(used) || isShown(used)) return;
		const next = this.$(".js-request button").get().find(isShown);
		next?.focus({ preventScroll: true });
	}

	#showActions(): void {
		const { model, options } = this;
		const request = this.getRequest();
		const isExchange = request?.isExchange() ?? false;
		const isSummary = options.hideActionButtons === true;
		const isReadOnly = isSummary || options.checkable === true;
		const isReturned = model.get("returned") === true;
		const isNoted = isReturned && !isSummary && !model.isReturn();
		const isFree = !isReadOnly && !isReturned && !request;
		const isRequested = !isReadOnly && !isReturned && request !== undefined;
		const canReturn = isFree && model.isReturnable();
		const canExchange = isFree && model.isExchangeable();
		const parts = this.#parts;
		parts.show("returnable", canReturn);
		parts.show("exchangeable", canExchange);
		parts.show("returned", isNoted);
		for (const name of ["request-label", "edit-request", "remove-request"])
			parts.show(name, isRequested);
		parts.write(
			"request-label-text",
			isExchange
				? l("ORDERS->ENTRY_REQUEST_LABEL_EXCHANGE")
				: l("ORDERS->ENTRY_REQUEST_LABEL_RETURN"),
		);
		const wish = isExchange && request?.describeWish();
		const exchange = l("ORDERS->ENTRY_LABEL_EXCHANGE");
		parts.writeLabelled("wanted", exchange, wish);
		parts.show("badge", isSummary);
		parts.write(
			"badge",
			isExchange ? exchange : l("ORDERS->ENTRY_LABEL_RETURNABLE"),
		);
		parts.show("request", canReturn || canExchange || isRequested || isNoted);
	}
}

/** The empty product of a cancelled return has no picture. */
function pictureOf({ product }: OrderEntry): string | undefined {
	if (product.isEmpty()) return undefined;
	const image =
		product.images.getThumbnail()[0] ??
		getProductPlaceholderImage(product.get("code"));
	return image.get("url");
}

function createCheckbox(row: OrderEntry): CheckboxField {
	return new CheckboxField({
		field: `returnFlag-${row.cid}`,
		label: l("ORDERS->ENTRY_BUTTON_RETURN"),
		trueValue: true,
		falseValue: false,
		disabled: !row.get("returnable") || isGiftCardRow(row),
	});
}
