import { html } from "paneworks";
import { l } from "../../core/texts";

/**
 * The banner finds these elements by their js- classes, so a class renamed here must change there,
 * too.
 */
export default () => html`
<h1 class="title js-welcome"></h1>
<div class="picture js-picture"></div>
<div class="in-wishlist js-in-wishlist" hidden>
	<span class="js-quantity"></span>
	<button type="button" class="outline-button js-wishlist-button">${l("HOME->INSTORE_WISHLIST_BUTTON")}</button>
</div>`;
