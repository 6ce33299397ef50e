/*
 * Builds the dialog in which a customer leaves an email address for a product, and the tiles that
 * offer it in other colours. The dialog comes with an empty, hidden place for colours, and
 * `colorTile` makes the button for one of them.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

interface StockNotice {
	/** The product in its colour and size. */
	summary: string;
	/** Tells the customer what a request does. */
	description: string;
}

/**
 * `novalidate` turns off the browser's own checks, so the form can be submitted with an empty or
 * malformed address.
 */
export default ({ summary, description }: StockNotice) => html`
<h1 class="title">${l("PRODUCTS->STOCK_NOTIFICATION_SUBTITLE")}</h1>
<p class="note summary js-summary">${summary}</p>
<p class="stock-notification-description">${description}</p>
<form novalidate>
	<div class="email js-email"></div>
	<button type="submit" class="important-button block-button js-email-subscription-button">${l("PRODUCTS->STOCK_NOTIFICATION_EMAIL_SUBSCRIPTION_BUTTON")}</button>
	<button type="button" class="outline-button block-button js-continue-shopping-button">${l("PRODUCTS->STOCK_NOTIFICATION_CONTINUE_SHOPPING_BUTTON")}</button>
</form>
<div class="available-colors js-available-colors" hidden>
	<p class="heading">${l("PRODUCTS->AVAILABLE_COLORS_DESCRIPTION")}</p>
	<div class="color-variants js-color-variants"></div>
</div>`;

interface ColorTile {
	/** The code of the product in this colour. */
	code: string;
	picture: string | undefined;
	cloth: string | undefined;
	label: string | null;
}

/**
 * The `value` carries the code of the colour. The images have empty `alt` texts, which leaves the
 * label as the button's name.
 */
export const colorTile = ({ code, picture, cloth, label }: ColorTile) => html`
<button type="button" class="color-variant js-color-variant" value="${code}">
	<img class="picture" src="${picture}" alt="">
	<span class="color-label">${cloth && html`<img class="cloth" src="${cloth}" alt="">`}${label}</span>
</button>`;
