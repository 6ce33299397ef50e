import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import type Address from "../../addresses/Address";
import { AddressTypes } from "../../addresses/addressValues";
import AddressesListItemView, {
	type AddressesListItemViewOptions,
} from "../../addresses/views/AddressesListItemView";
import { l } from "../../core/country/localizations";
import { newElement } from "../../core/helpers/dom";
import { cover } from "../../core/requests/covered";
import { getSelectedShippingAddress } from "../payment/selectedAddress";

/**
 * The address to which the goods go, with a button for choosing another one. Raises
 * "address:choose" (address) when another address shows.
 */
export default class AddressSelectedItemView extends AddressesListItemView {
	constructor(options: AddressesListItemViewOptions) {
		super(options);
		this.debounce("onSelectButtonClick");
	}

	override addClass(): string {
		return "address-selected-item";
	}

	override events(): EventTable {
		return { "click .js-select": "onSelectButtonClick" };
	}

	/** The card of a store has no buttons, because the customer chooses the store in the cart. */
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// Without an address the card would be invisible, but the customer needs its button.
		this.el.style.opacity = "1";
		if (rendered || !this.buttonsBox) return this;
		const button = {
			type: "button",
			className: "inline-button address-select-button js-select",
			textContent: l("ADDRESSES->SELECT_BUTTON"),
		};
		newElement("button", button, this.buttonsBox);
		return this;
	}

	onSelectButtonClick(): void {
		const { device, user } = context;
		const state = this.getState();
		const { addresses: collection } = user ?? {};
		if (!collection) return;
		const page = create("AddressesPage", {
			state,
			type: AddressTypes.AddressTypeShipping,
			collection,
			fastCheckout: true,
			selectedModel: this.model,
			canSelectItems: true,
			canEditItems: true,
			swipeBack: !device.isTablet(),
			animated: true,
		});
		this.listenTo(page, "save", this.onSelectedItemChange);
		this.listenTo(page, "pop", this.#showLast);
		page.open();
		const uncover = cover(!collection.fetched);
		const handlers = { success: uncover, error: uncover };
		collection.fetch({ network: "user:shipping", ...handlers });
	}

	onSelectedItemChange(address?: Address): void {
		if (!address) return;
		this.setModel(address).render();
		this.trigger("address:choose", address);
	}

	/** Shows what another device has changed in the address book. If this address is gone, shows another. */
	followBook(): void {
		const { addresses } = context.user ?? {};
		const known = addresses?.get(this.model?.id ?? "");
		const address = known ?? getSelectedShippingAddress();
		this.setModel(address).render();
		this.trigger("address:choose", address);
	}

	/**
	 * Keeps the address on the screen as the delivery address, also when the customer has left
	 * the list without saving.
	 */
	#showLast(): void {
		const { addresses } = context.user ?? {};
		const address = addresses?.get(this.model?.id ?? "");
		if (!address) return;
		addresses?.setForFastCheckout(address);
		this.onSelectedItemChange(address);
	}
}
