/*
 * Builds the form in which a quantity from 1 to 9 is picked, with 6 to 9 in a row of their own
 * that has a separate hook.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The button of the current quantity is marked. */
export default (current?: number) => {
	// Without a current quantity no button is marked, since undefined equals none of the numbers.
	const choice = (quantity: number) =>
		html`<button type="button" class="js-choice" value="${quantity}" ${quantity === current && html`aria-current="true"`}>${quantity}</button>`;
	return html`
<div class="overlay js-overlay"></div>
<form class="panel js-panel" novalidate>
	<div class="panel-title">
		<span class="heading">${l("QUANTITY_PICKER->QUANTITY")}</span>
		<button type="button" class="close js-close" aria-label="${l("NAVIGATION_BAR->CLOSE")}"><i class="icon-close"></i></button>
	</div>
	<div class="panel-row">${[1, 2, 3, 4, 5].map(choice)}</div>
	<div class="panel-row js-custom">${[6, 7, 8, 9].map(choice)}</div>
	<button type="submit" class="important-button block-button">${l("QUANTITY_PICKER->ADD")}</button>
</form>`;
};
