import { create, requireClass } from "classbin";
import {
	type ListRowOptions,
	type ListSelection,
	ListView,
	type ListViewOptions,
} from "paneworks";
import type Address from "../Address";
import type { AddressType } from "../addressValues";
import { removeAddress } from "../removeAddress";
import type AddressesListItemView from "./AddressesListItemView";
import "./AddressesListView.css";

interface AddressesListViewOptions extends ListViewOptions<Address> {
	type: AddressType;
	/** Whether the customer chooses here the address that fast checkout sends to. */
	fastCheckout?: boolean;
	canEditItems?: boolean;
	canSelectItems?: boolean;
	canRemoveItems?: boolean;
}

type Selection = ListSelection<AddressesListItemView>;

/** The page or the dialog that a tap opens has covered the list after this time. */
const OPENING_MS = 300;
/** The space above the first card. */
const GAP_PX = 16;

/** A list of addresses that can be chosen, edited and removed. Raises "selectItem" (address). */
export default class AddressesListView extends ListView<
	AddressesListItemView,
	AddressesListViewOptions
> {
	constructor(options: AddressesListViewOptions) {
		if (!options?.type)
			throw new Error("AddressesListView require addresses type!");
		super(options);
	}

	override defaults(): ListViewOptions {
		return {
			...super.defaults(),
			itemClass: "address-list-item",
			itemHeight: 150,
			infiniteLoadingSize: 0,
			headerSize: GAP_PX,
		};
	}

	override addClass(): string {
		return "addresses-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<AddressesListItemView>,
	): AddressesListItemView {
		const { type, fastCheckout, ...can } = this.options;
		return create("AddressesListItemView", {
			...options,
			type,
			fastCheckout,
			isEditable: can.canEditItems,
			isSelectable: can.canSelectItems,
			isRemovable: can.canRemoveItems,
		});
	}

	override getListItemSizeAtIndexWithOptions(
		_index: number,
		{ model }: { model: Address },
	): number {
		return requireClass("AddressesListItemView").getSize(model);
	}

	/** Lays the rows out again after a change: an address with more lines needs a higher row. */
	override setCollection(
		...[addresses]: Parameters<
			ListView<AddressesListItemView, AddressesListViewOptions>["setCollection"]
		>
	): void {
		super.setCollection(addresses);
		if (this.collection)
			this.listenTo(this.collection, "change", () => this.refresh());
	}

	override onSelectItem(selection: Selection, done: () => void): void {
		const { view, element } = selection;
		if (!view.model) done();
		else if (element.closest(".js-edit")) this.onEditItem(selection, done);
		else if (element.closest(".js-delete")) this.onDeleteItem(selection, done);
		else {
			for (const { view: row } of this.items) row?.setSelected(row === view);
			this.trigger("selectItem", view.model);
			done();
		}
	}

	onEditItem({ view }: Selection, done: () => void): void {
		const { model: originalModel } = view;
		if (originalModel)
			requireClass("UsersController").openAddressEditPage({
				state: this.getState(),
				type: this.options.type,
				originalModel,
				model: originalModel.clone(true),
			});
		setTimeout(done, OPENING_MS);
	}

	onDeleteItem({ view }: Selection, done: () => void): void {
		if (view.model) removeAddress(view.model);
		setTimeout(done, OPENING_MS);
	}
}
