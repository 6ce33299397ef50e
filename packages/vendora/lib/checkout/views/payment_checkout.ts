/*
 * Lays out the payment step of the checkout as fixed headings around empty js- places, which child
 * views can fill by name. The consent places are left out unless `hasConsents` is true, so a
 * caller that omits it gets none.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import consents from "./consents";

export default ({ hasConsents }: { hasConsents?: boolean }) => html`
<div class="js-checkoutStepsView"></div>
<div class="js-cartGiftCardsListView"></div>
<div class="block payment-methods">
	<h2 class="heading">${l("CHECKOUT_PAYMENT->SELECT_PAYMENT_METHOD")}</h2>
	<div class="js-cartPaymentMethodsSelectorView"></div>
</div>
${hasConsents && consents()}
<div class="block js-cartSummaryView"></div>
<div class="block security">
	<i class="icon-lock"></i>
	<div><b>${l("PAYMENT_SELECTOR->SECURITY_TITLE")}</b><div class="note">${l("PAYMENT_SELECTOR->SECURITY_MESSAGE")}</div></div>
</div>`;
