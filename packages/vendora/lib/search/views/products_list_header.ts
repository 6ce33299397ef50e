import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The number of products with its label, once to be seen and once for screen readers, and the
 * button that opens the filters.
 */
export default () => html`
<span aria-hidden="true"><b class="js-count"></b> <span class="js-words"></span></span>
<span class="for-screen-readers js-spoken-count" role="status"></span>
<button type="button" class="filters js-filters" aria-label="${l("FACETS->TITLE")}">
	<i class="icon-filter"></i><span class="filters-on js-filters-on" hidden></span>
</button>`;
