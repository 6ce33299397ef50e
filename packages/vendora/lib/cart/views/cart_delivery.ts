import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import type CartDeliveryMethod from "../CartDeliveryMethod";
import { writeDelivery } from "./amounts";

export default () => html`
<h2 class="heading">${l("CART_DELIVERY->TITLE")}</h2>
<div class="js-methods"></div>
<div class="delivery-store js-store"></div>
<button type="button" class="outline-button block-button js-find-store">${l("STORES->STORE_LOCATOR")}</button>`;

/** A delivery method with its radio button and its price. */
export function deliveryMethod({ id, attributes }: CartDeliveryMethod): Markup {
	const { deliveryCost, description, name } = attributes;
	const field = `delivery-method-${id}`;
	return html`
<div class="ui-radio-button">
	<input type="radio" name="cart-delivery-method" id="${field}" value="${id}">
	<label for="${field}"><span>${name} <span class="note">${description}</span></span>${writeDelivery(deliveryCost)}</label>
</div>`;
}
