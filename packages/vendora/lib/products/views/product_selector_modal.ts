import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The panes of colours and sizes, of which one is shown, and above them the buttons that switch between both. */
export default () => html`
<div class="selector-buttons">
	<button type="button" class="selector-button js-product-color-selector-button" aria-label="${l("PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL")}"><i class="icon-color"></i><img class="js-color-preview" alt=""></button>
	<button type="button" class="selector-button js-product-size-selector-button" aria-label="${l("PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL")}"><i class="icon-size"></i></button>
</div>
<button type="button" class="selector-close js-close" tabindex="-1" aria-label="${l("NAVIGATION_BAR->CLOSE")}"></button>
<div class="selector-pane color-pane">
	<div class="selector-title">
		<span>${l("PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL")} <b class="js-color-value"></b></span>
	</div>
	<div class="selector-grid overflow-scroll js-colors"></div>
</div>
<div class="selector-pane size-pane">
	<div class="selector-title">
		<span>${l("PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL")} <b class="js-size-value"></b></span>
		<button type="button" class="inline-button js-size-guide">${l("PRODUCTS->PRODUCT_SELECTOR_SIZE_GUIDE_LABEL")}</button>
	</div>
	<div class="selector-grid overflow-scroll js-sizes"></div>
</div>`;
