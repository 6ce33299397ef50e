/*
 * Builds the markup of the size guide in two pieces: a frame with an empty container for guides,
 * and one collapsible table for each guide. `guide` hands its rows to `row`, which hands its
 * values to `cell`, and all of them only return markup.
 */
import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import { readText } from "../../core/records/readText";
import type {
	SizeGuideCell,
	SizeGuideRow,
	SizeGuideTable,
} from "../ProductSizeGuide";

export default () => html`
<p class="size-guide-description">
	${l("PRODUCTS->SIZE_GUIDE_DESCRIPTION")}
	<button type="button" class="inline-button js-client-service-button">${l("PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON")}</button>
	${l("PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON_EXT")}
</p>
<div class="js-guides"></div>`;

/** The labels of the rows stay in view when the customer moves the table sideways. */
export const guide = (
	{ label, values: rows }: SizeGuideTable,
	subtitle?: string,
): Markup => {
	// A missing or empty label gets the general title, because the button and the scrolling group
	// both need a name.
	const name = label || l("PRODUCTS->PRODUCT_SELECTOR_SIZE_GUIDE_LABEL");
	return html`
<div class="accordion ${subtitle && "with-sub-title"}">
	<button type="button" class="accordion-title js-accordion" aria-expanded="false">${name}</button>
	<div class="size-table">
		${subtitle && html`<p class="note">${subtitle}</p>`}
		<div class="overflow-scroll horizontal" role="group" aria-label="${name}" tabindex="0">
			<table>${rows?.map(row)}</table>
		</div>
	</div>
</div>`;
};

/**
 * A row without values still gets its heading. A value such as "38;40" fills one cell with two
 * spans.
 */
const row = ({ label, values }: SizeGuideRow) => html`
<tr><th scope="row">${label}</th>${values?.map(cell)}</tr>`;

/** A cell can hold several sizes, with ";" between them, or nothing. */
const cell = (size: SizeGuideCell): Markup => html`
<td>${readText(size?.value)
	.split(";")
	.map((part) => html`<span>${part}</span>`)}</td>`;
