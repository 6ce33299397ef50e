import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** A block without a facet shows nothing. */
export default () => html`
<div class="title facets-title-sort">${l("FACETS->SORT_TITLE")}</div>
<div class="categories-container"></div>
<div class="price-container"></div>
<div class="sizes-container"><div class="label">${l("FACETS->SIZE")}</div></div>
<div class="list-container"></div>`;
