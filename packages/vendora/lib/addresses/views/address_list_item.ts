import { html } from "paneworks";
import { l } from "../../core/country/localizations";

interface AddressRow {
	/** The id of the address lines. It tells screen readers which address a button belongs to. */
	linesId: string;
	/** The price of collecting the order, for a store only. */
	price?: string;
}

/** The card of an address, with its buttons. */
export const address_list_item = ({ linesId }: AddressRow) => html`
<div class="address-card">
	<div class="mark js-mark"></div>
	<div class="lines js-lines" id="${linesId}"></div>
	<div class="buttons js-buttons">
		<button type="button" class="inline-button js-edit" aria-describedby="${linesId}">${l("ADDRESSES->EDIT_BUTTON")}</button>
		<button type="button" class="inline-button js-delete" aria-describedby="${linesId}">${l("ADDRESSES->DELETE_BUTTON")}</button>
	</div>
</div>`;

/** The card of a store where an order is collected. */
export const address_list_item_click_and_collect = ({
	linesId,
	price,
}: AddressRow) => html`
<div class="click-and-collect">
	<span>${l("ADDRESSES->CLICK_AND_COLLECT_LABEL")}</span>
	<span class="text-value">${price}</span>
</div>
<div class="address-card">
	<div class="lines js-lines" id="${linesId}"></div>
</div>`;
