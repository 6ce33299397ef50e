/*
 * Gives the fixed markup of the country and language screen, with two places that the page fills
 * after inserting it: the image box takes the picture, and the text box takes the form.
 */
import { html } from "paneworks";
import { l } from "../localizations";

/**
 * A function, so that the texts are looked up at each call.
 */
export default () => html`
<div class="country-language-selector-title" role="heading" aria-level="1">${l("COUNTRY_LANGUAGE_SELECTOR->MAIN_TITLE")}</div>
<div class="country-language-selector-background">
	<div class="main-description">${l("COUNTRY_LANGUAGE_SELECTOR->MAIN_DESCRIPTION")}</div>
</div>
<div class="country-language-selector-header"><div class="country-language-selector-image"></div></div>
<div class="country-language-selector-header-spacer"></div>
<div class="country-language-selector-text">
	<div class="country-language-selector-call-to-action heading" role="heading" aria-level="2">${l("COUNTRY_LANGUAGE_SELECTOR->CALL_TO_ACTION")}</div>
	<div class="country-language-selector-description note">${l("COUNTRY_LANGUAGE_SELECTOR->DESCRIPTION")}</div>
</div>`;
