/*
 * Gives an empty title above an empty container that scrolls sideways.
 */
import { html } from "paneworks";

export default () => html`
<h2 class="title js-title"></h2>
<div class="container overflow-scroll horizontal js-container"></div>`;
