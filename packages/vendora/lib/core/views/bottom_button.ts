import { html } from "paneworks";

/** The way forward, below all that scrolls. */
export default (label: string, className: string) => html`
<div class="bottom-button"><button type="button" class="important-button block-button ${className}">${label}</button></div>`;
