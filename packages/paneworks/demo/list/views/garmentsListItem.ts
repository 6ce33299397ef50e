/*
 * Gives the markup of a garment's row, with empty elements for its texts and a labelled heart.
 */
import { html } from "paneworks";

export default () => html`
<div class="js-picture"></div>
<div class="text">
	<b class="js-name"></b>
	<span class="js-colour note"></span>
	<span class="js-price"></span>
	<span class="js-offer offer"></span>
</div>
<button type="button" class="js-heart heart" aria-label="Wishlist"><i class="icon-wishlist"></i></button>`;
