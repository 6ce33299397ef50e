/*
 * Builds the menu of company and legal pages as a list of buttons, all made by one row template so
 * that they differ only in action and label.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * The action goes in twice: `who-we-are` gives the class `js-who-we-are` and the same value in
 * `data-action`.
 */
const row = (action: string, text: string) => html`
<button class="js-row-menu row-menu js-${action}" data-action="${action}">${text}<i class="icon-angle-right"></i></button>`;

export default () => html`
<div class="company-legal-area-list">
	${row("who-we-are", l("COMPANY_AND_LEGAL_AREA->ABOUTUS"))}
	${row("legal-notes", l("COMPANY_AND_LEGAL_AREA->LEGAL_NOTES"))}
	${row("join-us", l("COMPANY_AND_LEGAL_AREA->JOIN_US"))}
	${row("terms-and-conditions", l("COMPANY_AND_LEGAL_AREA->TERMS_AND_CONDITIONS"))}
	${row("privacy-policy", l("COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY"))}
</div>`;
