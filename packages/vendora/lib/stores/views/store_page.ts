/*
 * Gives the empty frame of a store's page. StorePage finds the elements by their js- classes, to
 * fill them and to listen to taps, so these names must match there.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The class js-phone is on the block, so a tap beside the button calls, too.
 */
export default () => html`
<div class="store-carousel-container js-store-carousel-container"></div>
<div class="store-page-block location">
	<div class="title js-title"></div>
	<div class="js-address"></div>
	<span class="js-postalCode"></span>
	<span class="js-town"></span>
</div>
<div class="store-page-block phone js-phone">
	<button type="button" class="outline-button"><i class="icon-phone"></i><span class="js-phone-text"></span></button>
</div>
<div class="store-page-block maps">
	<button type="button" class="important-button block-button js-map">${l("STORES->GO_TO")}</button>
</div>
<div class="store-page-block description notice">
	<i class="icon-info"></i>
	<div class="rich-text js-comunication"></div>
</div>
<div class="store-page-block opening js-opening-times">
	<table class="js-opening-times-table"></table>
</div>`;
