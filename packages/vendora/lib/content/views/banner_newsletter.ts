/*
 * Builds the content of the newsletter banner from three texts. The button starts disabled by
 * class and `aria-disabled` only, so the browser still sends its clicks.
 */
import { html } from "paneworks";

interface Texts {
	title: string;
	subtitle: string;
	buttonText: string;
}

export default ({ title, subtitle, buttonText }: Texts) => html`
<h2 class="banner-newsletter-title heading">${title}</h2>
<div class="banner-newsletter-subtitle note">${subtitle}</div>
<div class="banner-newsletter-email js-email-part"></div>
<div class="banner-newsletter-privacy"></div>
<div class="banner-newsletter-comfort"></div>
<div class="banner-newsletter-submit">
	<button class="important-button block-button js-submit-button disabled" aria-disabled="true">${buttonText}</button>
</div>`;
