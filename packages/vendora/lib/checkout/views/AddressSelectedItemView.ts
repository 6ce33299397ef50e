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

/** Where the goods go, and the way to another address. Raises "address:choose" then. */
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

	/** A store has no buttons: it's chosen in the cart. */
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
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
		const { loadingScreen, device, user } = context;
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
		state?.get("viewstack")?.pushView(page, { animated: true });
		const isNew = !collection.fetched;
		const end = () => isNew && loadingScreen?.hide();
		if (isNew) loadingScreen?.show();
		collection.fetch({ network: "user:shipping", success: end, error: end });
	}

	onSelectedItemChange(address?: Address): void {
		if (!address) return;
		this.setModel(address).render();
		this.trigger("address:choose", address);
	}

	/** What she sees is where the goods go, also when she left the list without saving. */
	#showLast(): void {
		const { addresses } = context.user ?? {};
		const address = addresses?.get(this.model?.id ?? "");
		if (!address) return;
		addresses?.setForFastCheckout(address);
		this.onSelectedItemChange(address);
	}
}
