import { html } from "paneworks";

/** At the end of a form that edits what is saved. It sleeps until there is something to save. */
export default (label: string) => html`
<div class="form-save">
	<button class="important-button block-button disabled js-save" aria-disabled="true">${label}</button>
</div>`;
