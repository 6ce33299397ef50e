import { html } from "paneworks";

/** The button at the end of a form. It looks inactive until the customer edits something. */
export default (label: string) => html`
<div class="form-save">
	<button class="important-button block-button disabled js-save" aria-disabled="true">${label}</button>
</div>`;
