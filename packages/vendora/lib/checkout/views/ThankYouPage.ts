/*
 * Builds the confirmation of an order once and reports it to the tracking once. `onRender` fills
 * in the template first, and the render methods then put the steps, entries, summary and addresses
 * into its places. `#parts` shows or hides the blocks that an order may lack, such as the points
 * or a separate billing address. Both ways out, the bar and the button, end in `closeCheckout`,
 * which announces the purchase on the state.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { addContent, setContent } from "paneworks";
import type { AddressAttributes } from "../../addresses/AddressAttributes";
import { type AddressType, AddressTypes } from "../../addresses/addressValues";
import { getCustomerServicePhoneNumber } from "../../core/country/countryRecord";
import { l } from "../../core/country/localizations";
import { formatPoints } from "../../core/helpers/currency";
import { sanitizeTel } from "../../core/helpers/sanitizeTel";
import bottom_button from "../../core/views/bottom_button";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import CheckoutController from "../CheckoutController";
import type PlaceOrder from "../PlaceOrder";
import { createClosingBar } from "./closingBar";
import thank_you from "./thank_you";
import "./ThankYouPage.css";

interface ThankYouPageOptions extends CorePageOptions {
	/** The order, as the shop has confirmed it. */
	model: PlaceOrder;
}

/** Confirms an order: its number, the goods, the total and the addresses. */
export default class ThankYouPage extends CorePage<ThankYouPageOptions> {
	/**
	 * Narrows the type only. A real field here would be initialised after `super` and could
	 * replace the model with undefined.
	 */
	declare model: PlaceOrder;
	override bar = createClosingBar(this, l("CHECKOUT_THANK_YOU->TITLE"), () =>
		this.onNavigationBarLeftSideClick(),
	);
	readonly #parts = new ViewParts(this.el);

	constructor(options: ThankYouPageOptions) {
		super(options);
		this.debounce("onFidelityClick");
		this.addSubView("navigationBarView", this.bar);
	}

	override defaults() {
		return { ...super.defaults(), swipeBack: false };
	}

	override getName(): string {
		return "checkout_thankyou";
	}

	override addClass(): string {
		return "thank-you-page";
	}

	override events(): EventTable {
		return {
			"click .js-loyalty": "onFidelityClick",
			"click .js-proceed": "onProceedClick",
		};
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		const { model: order } = this;
		// When the page becomes active again, the same order isn't reported a second time.
		if (firstTime) CheckoutController.trackCheckoutStep({ step: 5, order });
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// A second pass would add the button and the rows again.
		if (rendered) return this;
		const { model } = this;
		const { content } = this.cache;
		const phone = getCustomerServicePhoneNumber() ?? "";
		const order = {
			code: model.get("code"),
			email: model.getUserEmail(),
			points: this.formattedFidelityCardRewardPoints(),
			phone,
			dialled: sanitizeTel(phone),
		};
		// Has to come before the sub views, because their `.js-` selectors point into this markup.
		setContent(content, thank_you(order));
		const button = l("CHECKOUT_THANK_YOU->PROCEED_BUTTON");
		addContent(this.el, bottom_button(button, "js-proceed"));
		const steps = { step: 3, contact: model.isDigitalCart() };
		this.createSubView("steps", "CheckoutStepsView", steps, ".js-steps");
		this.renderOrderEntries();
		this.renderCartDetails();
		this.renderShippingAddress();
		this.renderBillingAddress();
		this.hideWrapperIfEmptyFidelityPoints();
		return this;
	}

	renderOrderEntries(): void {
		const { model: parent } = this;
		for (const line of parent.get("entries") ?? []) {
			const options = { parent, parse: true, readOnly: true };
			const model = create("CartEntry", line, options);
			const row = create("CartListItemView", { model, readOnly: true });
			row.el.classList.add("cart-list-item", "ruled");
			// The id of the entry keeps the names of the rows apart.
			this.showSubView(`cartEntryListItem${model.id}`, row, ".js-entries");
		}
	}

	renderCartDetails(): void {
		const order = { model: this.model, type: "thankyou-page" as const };
		this.createSubView("summary", "CartSummaryView", order, ".js-summary");
	}

	/** The points as a text. Undefined when the order doesn't have them, but "0 points" for zero. */
	formattedFidelityCardRewardPoints(): string | undefined {
		const { fidelityCardRewardPoints: earned } = this.model.attributes;
		// Tests the type and not the truth of the value, because 0 is falsy and would lose its
		// text.
		if (typeof earned !== "number") return undefined;
		const points = formatPoints(earned);
		return l("CHECKOUT_THANK_YOU->REWARD_POINTS", { points });
	}

	renderShippingAddress(): void {
		const { deliveryAddress } = this.model.attributes;
		this.#renderAddress(AddressTypes.AddressTypeShipping, deliveryAddress);
	}

	/** Shows no billing address when it is the same as the shipping address. */
	renderBillingAddress(): void {
		// An order without `paymentInfo` has no address here, and the billing block is hidden as
		// well.
		const { billingAddress: address } = this.model.get("paymentInfo") ?? {};
		const isDifferent = address && !isKnown(address);
		this.#renderAddress(
			AddressTypes.AddressTypeBilling,
			isDifferent ? address : undefined,
		);
	}

	hideWrapperIfEmptyFidelityPoints(): void {
		// Only undefined hides the block, so an order that earns 0 points still shows it.
		const points = this.formattedFidelityCardRewardPoints();
		this.#parts.show("loyalty", points !== undefined);
	}

	closeCheckout(): void {
		// The page doesn't close itself: it passes the order to the listeners of the state.
		// Without a state, nothing happens.
		this.getState()?.trigger("purchase", this.model);
	}

	onNavigationBarLeftSideClick(): void {
		this.closeCheckout();
	}

	onFidelityClick(): void {
		const state = this.getState();
		requireClass("FidelityCardController").openFAQPage({ state });
	}

	onProceedClick(): void {
		// Unlike the button in the bar, this one also leads to the shopping route, before the
		// purchase is announced.
		context.page.navigate(env.SHOPPING_ROUTE, { trigger: true });
		this.closeCheckout();
	}

	#renderAddress(type: AddressType, address?: AddressAttributes): void {
		// `type` serves three times: as the name of the part, as the name of the sub view and in
		// the class `.js-${type}`. The template must use the same values. The block is hidden
		// before the early return, so a missing address leaves no empty frame.
		this.#parts.show(type, address !== undefined);
		if (!address) return;
		// The spread makes a new object, so the `_fromOrder` mark doesn't end up in the order's
		// own attributes.
		const model = create("Address", { ...address, _fromOrder: true }, { type });
		const card = { model, type, addEvents: false };
		this.createSubView(type, "AddressesListItemView", card, `.js-${type}`);
	}
}

/** Whether the flags of a billing address say that it is the shipping address, or only a contact. */
function isKnown({
	shippingAddress: isShipping,
	billingAddress: isBilling,
	contactAddress: isContact,
}: AddressAttributes): boolean {
	// With the shipping flag alone, the address is known and stays hidden. With the shipping and
	// contact flags together, the result is false and the address is shown.
	if (isShipping) return !isContact;
	// Without the shipping flag, billing and contact together count as known. Billing alone, or no
	// flag at all, gives false, so the address is shown.
	return Boolean(isBilling && isContact);
}
