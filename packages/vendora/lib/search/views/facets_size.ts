/*
 * Renders one size of the filters as a checkbox with its label, checked from the start if it is
 * selected.
 */
import { html } from "paneworks";

interface Size {
	/** Ties the box to its label. */
	id: string;
	label?: string;
	value?: string;
	selected?: boolean;
}

export default ({ id, label, value, selected }: Size) => html`
<div class="facet-size">
	<input type="checkbox" class="js-checkbox" id="${id}" value="${value}"${selected && html` checked`}>
	<label for="${id}">${label}</label>
</div>`;
