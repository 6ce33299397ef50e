import { html } from "paneworks";

/** The list stays where it is; what is said in its place lies over it. */
export default () => html`
<div class="js-list"></div>
<div class="cart-cover overflow-scroll js-empty" hidden></div>
<div class="cart-cover js-placeholder" hidden></div>`;
