/*
 * Markup of an image viewer: a close button, a swiper with pagination, and a second swiper for the
 * thumbnails.
 */
import { html } from "../lib/utils/html";

export default () => html`
<button type="button" class="js-close close"></button>
<div class="js-container images swiper">
	<div class="js-wrapper swiper-wrapper"></div>
	<div class="js-pagination pagination"></div>
</div>
<div class="js-navigation-container thumbnails swiper">
	<div class="js-navigation-wrapper swiper-wrapper"></div>
</div>`;
