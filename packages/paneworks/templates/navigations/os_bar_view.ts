import { html } from "../../lib/utils/html";

/** The style sheet hides empty buttons. */
export default () => html`
<button type="button" class="left-side" data-placeholder="left-side"></button>
<div class="center-side" data-placeholder="center-side" role="heading" aria-level="1"></div>
<button type="button" class="right-side" data-placeholder="right-side"></button>`;
