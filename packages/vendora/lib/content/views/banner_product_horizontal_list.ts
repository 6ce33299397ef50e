import { html } from "paneworks";

export default () => html`
<div class="title js-title"></div>
<div class="container overflow-scroll horizontal js-container"></div>`;
