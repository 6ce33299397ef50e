import { html } from "paneworks";

const product = html`<div class="placeholder-item skeleton"></div>`;

const row = html`
<div class="ui-base-view banner-view banner-navigation-item menu-item has-thumb placeholder">
	<div class="banner-navigation-item-thumb skeleton"></div>
	<div class="banner-navigation-item-name skeleton line"></div>
</div>`;

/** Stands in the place of the home page's content while it loads. */
export default () => html`
<div class="ui-base-view banner-view list-horizontal-placeholder">${[product, product, product, product]}</div>
${[row, row, row, row]}
<div class="ui-base-view banner-view banner-image placeholder"></div>`;
