import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import type CartDeliveryMethod from "../../cart/CartDeliveryMethod";
import ViewParts from "../../core/views/ViewParts";
import type Address from "../Address";
import type Addresses from "../Addresses";
import { type AddressType, AddressTypes } from "../addressValues";
import type AddressesListItemView from "./AddressesListItemView";
import addresses_selector from "./addresses_selector";
import "./AddressesSelectorView.css";

export interface AddressesSelectorViewOptions extends BaseViewOptions {
	type: AddressType;
	/** The addresses to choose from. */
	collection: Addresses;
	selectedAddressId?: string | null;
	/** Whether the first address is selected when `selectedAddressId` is missing. */
	autoselectFirstItem?: boolean;
	/** No address can be added for an order that is collected in a store. */
	deliveryMethod?: CartDeliveryMethod | null;
	canSelectItems?: boolean;
	canEditItems?: boolean;
	canRemoveItems?: boolean;
}

/** A few addresses of which one is selected, with a button that adds another. Raises "select". */
export default class AddressesSelectorView extends BaseView<AddressesSelectorViewOptions> {
	declare collection: Addresses;
	selectedAddressId: string | null;
	readonly #parts = new ViewParts(this.el);

	constructor(options: AddressesSelectorViewOptions) {
		if (!options?.type)
			throw new Error(
				'AddressesSelectorView needs "type" options to be initialized',
			);
		super(options);
		this.selectedAddressId = this.#findFirstSelection();
		this.debounce("addNewAddress");
		this.debounce("editAddress");
		this.debounce("deleteAddress");
		const { collection } = this;
		this.listenTo(collection, "add", this.#addRow);
		this.listenTo(collection, "remove", this.#removeRow);
		this.listenTo(collection, "update", this.render);
	}

	override defaults(): AddressesSelectorViewOptions {
		const { type, collection } = this.options;
		return {
			...super.defaults(),
			type,
			collection,
			selectedAddressId: null,
			autoselectFirstItem: true,
			deliveryMethod: null,
			canSelectItems: false,
			canEditItems: true,
			canRemoveItems: false,
		};
	}

	override addClass(): string {
		return "address-selector";
	}

	override events(): EventTable {
		return {
			"click .js-add": "addNewAddress",
			"submit form": (event) => event.preventDefault(),
		};
	}

	override onRender(rendered: boolean): void {
		const { type, deliveryMethod } = this.options;
		if (!rendered) {
			setContent(this.el, addresses_selector());
			for (const address of this.collection.models) this.#addRow(address);
		}
		const isFull =
			type === AddressTypes.AddressTypeBilling &&
			this.collection.isBillingTypeLimitReached();
		const isCollected = deliveryMethod?.isClickAndCollectMethod() === true;
		this.#parts.show("add", !isFull && !isCollected);
	}

	selectAddress(address: Address | null): void {
		this.selectAddressId(address ? String(address.id) : null);
	}

	selectAddressId(id: string | null): void {
		const row = id ? this.#findRow(id) : undefined;
		if (id && !row) return;
		this.getSelectedAddressListItemView()?.setSelected(false);
		this.selectedAddressId = id;
		if (!row) return;
		row.setSelected(true);
		this.trigger("select");
	}

	getSelectedAddressId(): string | null {
		return this.selectedAddressId;
	}

	getSelectedAddressListItemView(): AddressesListItemView | null {
		return this.#findRow(this.selectedAddressId) ?? null;
	}

	/** Selects the new address after the customer has saved it. */
	addNewAddress(): void {
		const { type } = this.options;
		const state = this.getState();
		requireClass("UsersController").openNewAddressPage(
			{ state, type },
			(error, address) => {
				if (error) context.pubsub.trigger("error", error);
				if (!address || this.isDestroyed()) return;
				this.getSelectedAddressListItemView()?.setSelected(false);
				this.selectedAddressId = String(address.id);
				// Adding the address makes its row, which is selected at once because `selectedAddressId`
				// is set already.
				this.collection.add(address);
				this.trigger("select");
			},
		);
	}

	/** The page edits a copy, and changes the address itself after the shop has saved it. */
	editAddress(address: Address): void {
		requireClass("UsersController").openAddressEditPage({
			state: this.getState(),
			type: this.options.type,
			originalModel: address,
			model: address.clone(true),
		});
	}

	deleteAddress(address: Address): void {
		requireClass("UsersController").deleteAddress(address);
	}

	/**
	 * The shipping address of the cart stays selected even if the address book doesn't have it. An
	 * address for invoices has to be in the book.
	 */
	#findFirstSelection(): string | null {
		const { autoselectFirstItem, selectedAddressId: id, type } = this.options;
		const { collection } = this;
		if (!id) {
			const first = autoselectFirstItem ? collection.first() : undefined;
			return first ? String(first.id) : null;
		}
		const isShipping = type === AddressTypes.AddressTypeShipping;
		return isShipping || collection.get(id) ? id : null;
	}

	#findRow(id: string | null): AddressesListItemView | undefined {
		return id ? this.getSubView<AddressesListItemView>(id) : undefined;
	}

	#addRow(address: Address): void {
		const id = String(address.id);
		const [list] = this.$(".js-list");
		if (!list) return;
		const { type, deliveryMethod, ...can } = this.options;
		const row = create("AddressesListItemView", {
			state: this.getState(),
			model: address,
			addEvents: true,
			type,
			deliveryMethod,
			isSelectable: can.canSelectItems,
			isEditable: can.canEditItems,
			isRemovable: can.canRemoveItems,
			selected: id === this.selectedAddressId,
		});
		row.el.classList.add("address-list-item");
		this.listenTo(row, "click", () => this.selectAddress(address));
		this.listenTo(row, "edit", () => this.editAddress(address));
		this.listenTo(row, "delete", () => this.deleteAddress(address));
		this.showSubView(id, row, list);
	}

	/** When the selected address is removed, the first one is selected. */
	#removeRow(address: Address): void {
		const id = String(address.id);
		this.removeSubView(id);
		if (id === this.selectedAddressId)
			this.selectAddress(this.collection.first() ?? null);
	}
}
