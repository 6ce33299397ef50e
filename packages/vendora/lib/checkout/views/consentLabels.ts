/*
 * Builds the consent texts for privacy and for the terms, with buttons inside the sentences. The
 * texts are looked up at the call, not when the module loads. The buttons have no handler here,
 * just a js- class by which a page can find them.
 */
import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import { privacyText } from "../../core/views/PrivacyCheck";

const link = (name: string, text: string) =>
	html`<button type="button" class="inline-button js-${name}">${text}</button>`;

export const privacyLabel = () =>
	privacyText(
		l("PAYMENT_CHECKOUT->PRIVACY_POLICY"),
		l("PAYMENT_CHECKOUT->PRIVACY_POLICY_BUTTON"),
	);

/** Carts with a gift card also need consent to the rules for gift cards. */
export function termsLabel(hasGiftCard: boolean): Markup {
	const termsAndConditionsButton = link(
		"terms-and-conditions-button",
		l("PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_BUTTON"),
	);
	if (!hasGiftCard)
		return html`${l("PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS")} ${termsAndConditionsButton}`;
	const giftCardsRulesButton = link(
		"giftcards-rules-button",
		l("PAYMENT_CHECKOUT->GIFTCARDS_RULES_BUTTON"),
	);
	// The translation gets both buttons by name and decides where in the sentence they stand, so
	// these two names must match the ones in the text.
	return l("PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_PLUS_GIFTCARD", {
		termsAndConditionsButton,
		giftCardsRulesButton,
	});
}
