/*
 * Gives the markup of a garment's row, with the texts inside one button and the heart in another.
 */
import { html } from "paneworks";

export default () => html`
<div class="js-picture"></div>
<button type="button" class="text row-button">
	<b class="js-name"></b>
	<span class="js-colour note"></span>
	<span class="js-price"></span>
	<span class="js-offer offer"></span>
</button>
<button type="button" class="js-heart heart"><i class="icon-wishlist"></i></button>`;
