import { html } from "paneworks";

/** A button at the lower edge of a page, which doesn't scroll with the content. */
export default (label: string, className: string) => html`
<div class="bottom-button"><button type="button" class="important-button block-button ${className}">${label}</button></div>`;
