import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The list stays where it is; what is said in its place lies over it. */
export default () => html`
<div class="js-list"></div>
<div class="cart-cover js-empty" hidden></div>
<div class="cart-cover js-placeholder" hidden></div>
<div class="cart-cover empty-state js-failure" role="alert" hidden>
	<i class="icon-alert"></i>
	<div class="note">${l("SERVER_ERROR->TEXT")}</div>
	<button type="button" class="outline-button js-retry">${l("SERVER_ERROR->BUTTON")}</button>
</div>`;
