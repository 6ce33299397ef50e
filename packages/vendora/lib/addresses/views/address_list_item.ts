import { html } from "paneworks";
import { l } from "../../core/country/localizations";

interface AddressRow {
	/** By which its buttons and its radio are told from those of other rows. */
	linesId: string;
	/** What it costs to collect the order there; only for stores. */
	price?: string;
}

/** An address to read, to choose or to change. */
export const address_list_item = ({ linesId }: AddressRow) => html`
<div class="address-card">
	<div class="mark js-mark"></div>
	<div class="lines js-lines" id="${linesId}"></div>
	<div class="buttons js-buttons">
		<button type="button" class="inline-button js-edit" aria-describedby="${linesId}">${l("ADDRESSES->EDIT_BUTTON")}</button>
		<button type="button" class="inline-button js-delete" aria-describedby="${linesId}">${l("ADDRESSES->DELETE_BUTTON")}</button>
	</div>
</div>`;

/** The store where an order is collected. */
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
