import type { EventTable } from "modelbase";
import {
	CheckboxField,
	ListItemView,
	type ListItemViewOptions,
	setContent,
} from "paneworks";
import type CartDeliveryMethod from "../../cart/CartDeliveryMethod";
import { l } from "../../core/country/localizations";
import type Address from "../Address";
import { type AddressType, AddressTypes } from "../addressValues";
import address_lines from "./address_lines";
import {
	address_list_item,
	address_list_item_click_and_collect,
} from "./address_list_item";
import "./AddressesListItemView.css";

export interface AddressesListItemViewOptions
	extends ListItemViewOptions<Address> {
	/** Whether the row listens to taps itself. In a list it doesn't: the list does. */
	addEvents?: boolean;
	type?: AddressType;
	/** The delivery method of the order that goes to the address. */
	deliveryMethod?: CartDeliveryMethod | null;
	/** Whether the address to which fast checkout sends parcels is shown as selected. */
	fastCheckout?: boolean;
	isSelectable?: boolean;
	isEditable?: boolean;
	isRemovable?: boolean;
	selected?: boolean;
}

/** Heights in pixels. The list needs them to place its rows before it makes them. */
const EMPTY_PX = 212;
const LINE_PX = 21;
const FRAME_PX = 121;
const BUTTONS_PX = 30;
/** Widths in pixels: of an average letter, of the widest card, and of the space beside its text. */
const LETTER_PX = 7.5;
const CARD_PX = 600;
const SIDES_PX = 66;

/** An address on a card. With `addEvents` it raises "click", "edit" and "delete" (row). */
export default class AddressesListItemView extends ListItemView<
	Address,
	AddressesListItemViewOptions
> {
	/** The height in pixels that the row of an address has in a list. */
	static getSize(address?: Address): number {
		if (!address) return EMPTY_PX;
		const lines =
			address.getAddressLineCount() - (address.get("label") ? 0 : 1);
		const height = LINE_PX * (lines + countBreaks(address)) + FRAME_PX;
		return address.isAddressFromOrder() ? height - BUTTONS_PX : height;
	}

	#mark = new CheckboxField({
		field: `radio-${this.cid}`,
		fieldName: "radio-address",
		type: "radio",
		trueValue: true,
		falseValue: false,
		checked: this.options.selected,
	});

	override defaults() {
		return {
			...super.defaults(),
			addEvents: false,
			type: AddressTypes.AddressTypeShipping,
			deliveryMethod: null,
			fastCheckout: false,
			isSelectable: false,
			isEditable: false,
			isRemovable: false,
			selected: false,
		};
	}

	override events(): EventTable {
		if (!this.options.addEvents) return {};
		return {
			click: "onClick",
			"click .js-delete": "onDeleteClick",
			"click .js-edit": "onEditClick",
		};
	}

	/**
	 * The only address of a book can't be removed. So the row is rendered again when an address was
	 * added or removed.
	 */
	override onShowModel(address: Address | undefined): void {
		if (address?.collection)
			this.follow(address.collection, "update", () => this.render());
	}

	/** A spare row of the list has no address, and is transparent. */
	override onRender(rendered: boolean): unknown {
		const { model } = this;
		if (!rendered) this.#build();
		this.el.style.opacity = model ? "1" : "0";
		if (!model) {
			this.$(".js-lines").empty();
			return this;
		}
		const { fastCheckout, isEditable, isRemovable, type } = this.options;
		const { editButton, deleteButton } = this;
		const isAlone = (model.collection?.length ?? 0) < 2;
		if (editButton)
			editButton.hidden = !isEditable || model.isClickAndCollectAddress();
		if (deleteButton) deleteButton.hidden = !isRemovable || isAlone;
		if (fastCheckout)
			this.setSelected(model.get("selectedForFastCheckout") === true);
		const isInvoice =
			type === AddressTypes.AddressTypeBilling && model.isBilling();
		const hasNameLine = !this.#isCollected();
		for (const lines of this.$(".js-lines"))
			setContent(lines, address_lines(model, { isInvoice, hasNameLine }));
		return this;
	}

	setSelected(isSelected: boolean): void {
		if (!this.options.isSelectable) return;
		this.#mark.setValue(isSelected, { silent: true });
		this.el.classList.toggle("selected", isSelected);
	}

	onClick(event: JQuery.ClickEvent): void {
		// When the customer chooses with a key, `preventDefault` would undo the choice of the radio
		// button.
		if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
		event.stopPropagation();
		this.trigger("click", this);
	}

	onDeleteClick(event: JQuery.ClickEvent): void {
		event.preventDefault();
		event.stopPropagation();
		this.trigger("delete", this);
	}

	onEditClick(event: JQuery.ClickEvent): void {
		event.preventDefault();
		event.stopPropagation();
		this.trigger("edit", this);
	}

	/** Subclasses put buttons of their own into this box. The card of a store has no box. */
	protected get buttonsBox(): HTMLElement | null {
		return this.el.querySelector(".js-buttons");
	}

	protected get editButton(): HTMLElement | null {
		return this.el.querySelector(".js-edit");
	}

	protected get deleteButton(): HTMLElement | null {
		return this.el.querySelector(".js-delete");
	}

	#isCollected(): boolean {
		return this.options.deliveryMethod?.isClickAndCollectMethod() === true;
	}

	#build(): void {
		const { isSelectable, selected } = this.options;
		const linesId = `${this.cid}-lines`;
		// The radio and the buttons do all, so the keyboard doesn't stop at the row itself.
		if (this.parent) this.el.tabIndex = -1;
		if (this.#isCollected()) {
			const price = this.#getDeliveryPrice();
			setContent(
				this.el,
				address_list_item_click_and_collect({ linesId, price }),
			);
			this.el.classList.add("select-item-for-click-and-collect");
			return;
		}
		setContent(this.el, address_list_item({ linesId }));
		if (!isSelectable) return;
		this.showSubView("radioButton", this.#mark, ".js-mark");
		this.requestAnimationFrame(() =>
			this.#mark.$("input").attr("aria-labelledby", linesId),
		);
		this.setSelected(selected === true);
	}

	#getDeliveryPrice(): string {
		const price = this.options.deliveryMethod?.price;
		return price && (price.getSellingPrice() ?? 0) > 0
			? price.getFormattedSellingPrice()
			: l("CART_SUMMARY->FREE_DELIVERY");
	}
}

/** Counts the line breaks in lines that are too long for their card. */
function countBreaks(address: Address): number {
	const width = Math.min(innerWidth, CARD_PX) - SIDES_PX;
	const lines = [address.get("label") ?? "", ...address.toString().split("\n")];
	return lines.reduce(
		(breaks, { length }) => breaks + Math.floor((length * LETTER_PX) / width),
		0,
	);
}
