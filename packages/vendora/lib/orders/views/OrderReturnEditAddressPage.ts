import { create } from "classbin";
import type { EventTable } from "modelbase";
import { addContent } from "paneworks";
import { pick } from "underscore";
import type Address from "../../addresses/Address";
import { AddressTypes } from "../../addresses/addressValues";
import type FormAddressView from "../../addresses/views/FormAddressView";
import { l } from "../../core/country/localizations";
import { newDiv, newElement } from "../../core/helpers/dom";
import CoreBarView from "../../core/views/bars/CoreBarView";
import bottom_button from "../../core/views/bottom_button";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type OrderReturn from "../OrderReturn";
import "./OrderReturnPages.css";

interface OrderReturnEditAddressPageOptions extends CorePageOptions {
	model: OrderReturn;
	/** Whether the page closes when its button is tapped, instead of opening the summary. */
	isUsedAsModal?: boolean;
	/** Whether the order was collected in a store, so that the customer has to enter an address. */
	isFromStore?: boolean;
}

/**
 * Asks for the address to which the courier brings the new piece of an exchange. As a modal
 * it raises "confirm-shipping-address" (address).
 */
export default class OrderReturnEditAddressPage extends CorePage<OrderReturnEditAddressPageOptions> {
	declare model: OrderReturn;
	override bar = new CoreBarView({
		title: l("ORDERS->RETURN_EDIT_ADDRESS_NAVIGATION_TITLE"),
		addClass: "order-return-summary-page-bar",
	});
	/** Holds the form and the words above it, which move up together when the keyboard opens. */
	readonly #sheet = newDiv();
	#address: Address = this.#createAddress();
	#form: FormAddressView = create("FormAddressView", {
		state: this.getState(),
		container: this.#sheet,
		model: this.#address,
		type: AddressTypes.AddressTypeShipping,
		label: false,
		email: false,
		saveButton: false,
		fillsPage: true,
	});

	constructor(options: OrderReturnEditAddressPageOptions) {
		super(options);
		this.debounce("onConfirm");
	}

	override addClass(): string {
		return "order-return-edit-address-page";
	}

	override events(): EventTable {
		return { "click .js-confirm": "onConfirm" };
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		this.cache.content.append(this.#sheet);
		const intro = newDiv({ className: "intro" }, this.#sheet);
		const reason = this.options.isFromStore
			? l("ORDERS->RETURN_EDIT_ADDRESS_INFORMATION")
			: l("ORDERS->RETURN_EDIT_ADDRESS_HOME");
		newElement("p", { textContent: reason }, intro);
		const title = l("ORDERS->RETURN_EDIT_ADDRESS_TITLE");
		newElement("h2", { className: "heading", textContent: title }, intro);
		this.showSubView("form", this.#form, this.#sheet);
		const label = l("ORDERS->RETURN_SUMMARY_PAGE_CONFIRM_BUTTON");
		const button = bottom_button(label, "js-confirm");
		addContent(this.el, button);
		return this;
	}

	onConfirm(): void {
		const address = this.#address;
		address.set(this.#form.getFieldsValue());
		if (!address.isValid()) return;
		this.closeKeyboard();
		this.model.sendTo(address);
		const state = this.getState();
		if (this.options.isUsedAsModal) {
			this.trigger("confirm-shipping-address", address);
			const options = { animated: true, animatePreviousView: false };
			state?.get("viewstack")?.popView(this, options);
			return;
		}
		const { model } = this;
		const page = create("OrderReturnSummaryPage", {
			state,
			model,
			shippingAddress: address,
		});
		page.open();
		// Removes this page, so that the customer goes back from the summary to the order.
		this.close();
	}

	/** Fills in the address that is known, unless it is that of a store. */
	#createAddress(): Address {
		const { shippingAddress: known, hasOwnAddress } = this.model;
		const type = AddressTypes.AddressTypeShipping;
		const address = create("Address", {}, { type });
		if (known && (hasOwnAddress || !this.options.isFromStore)) {
			address.set(pick(known.attributes, "firstName", "lastName"));
			known.copyTo(address);
		}
		return address;
	}
}
