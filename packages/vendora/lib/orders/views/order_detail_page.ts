/*
 * Lays out the page of one order as a head, an empty place for the sections, and a foot with the
 * amounts. The values start empty, and showHeader and showFooter fill lines by the same names.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The name "tax" gives js-tax for the whole line and js-tax-value for its value, so a line can be
 * hidden together with its label.
 */
const line = (name: string, label: string, mark = "") => html`
<div class="pair ${mark} js-${name}"><span>${label}</span><span class="js-${name}-value"></span></div>`;

export default () => html`
<div class="js-order">
<div class="order-header block">
	${line("date", l("ORDERS->ORDER_DATE"))}
	${line("status", l("ORDERS->ORDER_STATUS"), "status")}
	${line("returnable", l("ORDERS->RETURNABLE_LABEL"))}
	${line("header-total", l("ORDERS->ORDER_PRICE"))}
	${line("points", l("ORDERS->ORDER_FIDELITY_POINTS"))}
	${line("spent-points", l("ORDERS->ORDER_FIDELITY_POINTS_SPENT"))}
	${line("recipient", l("ORDERS->ORDER_ADDRESSEE"))}
	${line("billing", l("ORDERS->BILLING_ADDRESS"))}
</div>
<div class="js-sections"></div>
<div class="order-footer block">
	${line("coupon", l("ORDERS->COUPON"))}
	${line("subtotal", l("ORDERS->SUBTOTAL_PRICE"))}
	${line("fidelity", l("ORDERS->TOTAL_FIDELITY_DISCOUNT"))}
	${line("delivery", l("ORDERS->TOTAL_DELIVERY_PRICE"))}
	${line("tax", l("ORDERS->TOTAL_TAX_PRICE"))}
	<div class="pair total"><span>${l("ORDERS->TOTAL_PRICE")}</span><span class="js-total-value"></span></div>
</div>
</div>`;
