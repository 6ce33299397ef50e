/*
 * Builds the bar with the totals and the next step of the cart. Both totals and all four buttons
 * are in the markup at once, and both totals have the same label, so exactly one should show at a
 * time.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

const amount = (name: string, label: string, mark = "") => html`
<div class="pair ${mark} js-${name}"><span>${label}</span><span class="js-${name}-value"></span></div>`;

/**
 * The buttons share the hook `js-action`, and the action's own class tells them apart.
 */
const button = (action: string, label: string) =>
	html`<button type="button" class="important-button block-button ${action} js-action">${label}</button>`;

/** The classes of the bar decide which of the totals and which of the buttons shows. */
export default () => html`
${amount("subtotal", l("CART_SUMMARY->TOTAL"), "total subtotal")}
${amount("delivery", l("CART_SUMMARY->DELIVERY_COST"))}
${amount("total", l("CART_SUMMARY->TOTAL"), "total whole")}
${button("step-forward", l("CART_SUMMARY->PROCEED_WITH_CHECKOUT"))}
${button("reserve", l("CART_SUMMARY->RESERVE"))}
${button("checkout", l("CART_SUMMARY->NEXT"))}
${button("login", l("CART_SUMMARY->LOGIN"))}`;
