/*
 * Builds the static frame of the cart's loyalty section. The elements for the status, usable
 * points, reward, discounts title, chips and advice start empty, and their "js-" classes are the
 * hooks by which they can be found and filled.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The button holds only an icon, so the label is its accessible name. The name is added as a
 * class, which tells the two info buttons apart.
 */
const info = (name: string, label: string) => html`
<button type="button" class="info ${name}" aria-label="${label}"><i class="icon-help-faq"></i></button>`;

export default () => {
	const title = l("FIDELITY_CARD->CART_FIDELITY_TITLE");
	return html`
<div class="heading"><span role="heading" aria-level="2">${title}</span>${info("js-fidelity-card-info-button", title)}</div>
<div class="status js-status">
	<span class="js-status-text"></span>
	<button type="button" class="inline-button js-cart-fidelity-view-more">${l("FIDELITY_CARD->CART_FIDELITY_VIEW_MORE")}</button>
	<button type="button" class="inline-button js-cart-fidelity-button">${l("FIDELITY_CARD->CART_POINTS_BUTTON")}</button>
	<b class="js-usable"></b>
</div>
<div class="note js-reward-error">${l("FIDELITY_CARD->CART_REWARD_POINTS_ERROR")}</div>
<div class="pair js-reward"><span>${l("FIDELITY_CARD->CART_REWARD_POINTS")}</span><b class="js-reward-points"></b></div>
<div class="js-discounts">
	<div class="discounts-title"><span class="js-discounts-title"></span>${info("js-fidelity-discount-info-button", l("FIDELITY_CARD->CART_FIDELITY_DISCOUNT"))}</div>
	<div class="chips js-chips"></div>
</div>
<div class="note js-advice"></div>`;
};
