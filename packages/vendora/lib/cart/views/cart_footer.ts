import { html } from "paneworks";

/** One place for each block; one that holds nothing takes no room. */
export default () => html`
<div class="js-delivery"></div>
<div class="js-fidelity"></div>
<div class="js-promoBox"></div>
<div class="js-coupon"></div>
<div class="js-summary"></div>`;
