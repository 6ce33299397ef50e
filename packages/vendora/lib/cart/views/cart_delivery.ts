/*
 * Builds the delivery block in pieces: a frame with empty places for the methods and the store, a
 * placeholder row, and a row for one method. The rows are apart from the frame, so they can change
 * without building it again.
 */
import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import type CartDeliveryMethod from "../CartDeliveryMethod";
import { writeDelivery } from "./amounts";

export default () => html`
<h2 class="heading">${l("CART_DELIVERY->TITLE")}</h2>
<div class="js-methods"></div>
<div class="delivery-store js-store"></div>
<button type="button" class="outline-button block-button js-find-store">${l("STORES->STORE_LOCATOR")}</button>`;

/** Keeps the room of a delivery method that hasn't come yet. */
export const awaitedMethod = html`
<div class="awaited-method" aria-hidden="true"><div class="skeleton line"></div><div class="skeleton line"></div></div>`;

/** A delivery method with its radio button and its price. */
export function deliveryMethod({ id, attributes }: CartDeliveryMethod): Markup {
	const { deliveryCost, description, name } = attributes;
	// Links the label to its input, so a tap on the name or price also selects the method. Id 7
	// gives "delivery-method-7".
	const field = `delivery-method-${id}`;
	return html`
<div class="ui-radio-button">
	<input type="radio" name="cart-delivery-method" id="${field}" value="${id}">
	<label for="${field}"><span>${name} <span class="note">${description}</span></span>${writeDelivery(deliveryCost)}</label>
</div>`;
}
