/*
 * Builds the cart's header: a sign-in button, and a place for promotions whose title and list
 * start empty. The items for that list are made one at a time, apart from the frame.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import type PromoDiscount from "../../products/PromoDiscount";

export default () => html`
<button type="button" class="sign-in js-sign-in">
	<i class="icon-user"></i>
	<span>
		<b>${l("CART_HEADER->AUTHENTICATION_TITLE")}</b>
		<span class="note">${l("CART_HEADER->AUTHENTICATION_DESCRIPTION")}</span>
	</span>
	<i class="icon-angle-right"></i>
</button>
<div class="promotions js-promotions">
	<div class="promotions-title js-promotions-title"></div>
	<ul class="js-promotions-list"></ul>
</div>`;

/** A promotion that the cart has earned. */
export const promotion = ({ attributes }: PromoDiscount) => {
	const { colorCode, description, title } = attributes;
	// The dash needs both texts: "A" and "B" give "A - B", a title alone stays "A".
	return html`
<li>
	<i class="icon-check"></i>
	<span><b data-color="${colorCode}">${title}</b>${title && description && " - "}${description}</span>
</li>`;
};
