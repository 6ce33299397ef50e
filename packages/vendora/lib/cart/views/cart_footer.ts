import { html } from "paneworks";

/** An empty place for each block of the footer. */
export default () => html`
<div class="js-delivery"></div>
<div class="js-fidelity"></div>
<div class="js-promoBox"></div>
<div class="js-coupon"></div>
<div class="js-summary"></div>`;
