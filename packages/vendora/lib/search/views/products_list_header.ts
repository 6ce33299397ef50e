import { html } from "paneworks";

interface Results {
	/** How many products were found, and the words behind that number. */
	count: number;
	words: string;
	filtersLabel: string;
}

export default ({ count, words, filtersLabel }: Results) => html`
<span role="status"><b class="js-count">${count}</b> <span class="js-words">${words}</span></span>
<button type="button" class="filters js-filters" aria-label="${filtersLabel}">
	<i class="icon-filter"></i><span class="filters-on js-filters-on icon-filter-hide"></span>
</button>`;
