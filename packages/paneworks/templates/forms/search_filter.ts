import type { SearchFilterViewOptions } from "../../lib/forms/searchFilterOptions";
import { html } from "../../lib/utils/html";
import attributes from "./attributes";

/** The form has an action, though an empty one, because keyboards then have a search key. */
export default (data: SearchFilterViewOptions) => html`
<form action="" role="search">
	<i class="${data.barcodeClass} barcode" role="button" tabindex="0" aria-label="Scan a barcode"></i>
	<div class="input">
		<i class="${data.searchClass}"></i>
		<input type="search" data-field="filter" autocorrect="off" autocomplete="off" autocapitalize="none"${attributes(
			{
				placeholder: data.placeholder,
				"aria-label": data.placeholder || "Search",
			},
		)}>
		<i class="${data.clearClass} clear" role="button" tabindex="0" aria-label="${data.clearLabel}"></i>
	</div>
	<span class="cancel" role="button" tabindex="0">${data.cancelText}</span>
</form>`;
