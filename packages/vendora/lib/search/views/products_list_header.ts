import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The number of products with the words behind it, and the way to the filters. */
export default () => html`
<span role="status"><b class="js-count"></b> <span class="js-words"></span></span>
<button type="button" class="filters js-filters" aria-label="${l("FACETS->TITLE")}">
	<i class="icon-filter"></i><span class="filters-on js-filters-on" hidden></span>
</button>`;
