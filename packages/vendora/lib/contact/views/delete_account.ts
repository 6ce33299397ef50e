/*
 * Builds the markup for closing an account, with two buttons set into the running text.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The name becomes a class that DeleteAccountForm.events() listens for: "newsletter" gives
 * "js-newsletter". Without type="button", a click would submit the surrounding form.
 */
const link = (name: string, text: string) => html`
<button type="button" class="inline-button js-${name}">${text}</button>`;

export default () => html`
<div class="rich-text">
	<div>${l("DELETEACCOUNT->INFO_TEXT", {
		privacyPreferencesLink: link(
			"privacy-preferences",
			l("DELETE_ACCOUNT->PRIVACY_PREFERENCES_BUTTON"),
		),
		newsletterPreferencesLink: link(
			"newsletter",
			l("DELETE_ACCOUNT->NEWSLETTER_PREFERENCES_BUTTON"),
		),
	})}</div>
	<p>${l("DELETEACCOUNT->INFO_DELETION_TIMING")}</p>
</div>
<div class="message js-message"></div>
<div class="privacy js-privacy"></div>
<button class="important-button block-button js-send" disabled>${l("DELETE_ACCOUNT->BUTTON_SUBMIT")}</button>`;
