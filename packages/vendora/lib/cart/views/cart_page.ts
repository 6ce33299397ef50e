import { html } from "paneworks";
import load_failure from "../../core/views/waiting/load_failure";

/** The list is never hidden. The empty cart, the skeleton and the failure cover it. */
export default () => html`
<div class="js-list"></div>
<div class="cart-cover js-empty" hidden></div>
<div class="cart-cover js-placeholder" hidden></div>
<div class="cart-cover js-failure" hidden>${load_failure()}</div>`;
