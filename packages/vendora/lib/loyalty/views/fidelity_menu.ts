import { html } from "paneworks";
import { l } from "../../core/country/localizations";

const row = (action: string, text: string) => html`
<button type="button" class="js-row-menu row-menu" data-action="${action}">${text}<i class="icon-angle-right"></i></button>`;

/** Not every language has a name of its own for what the shop does with the data. */
export default () => html`
${row("fidelity-page", l("FIDELITY_CARD->FIDELITY_CARD_MENU_LABEL"))}
${row("fidelity-faq", l("FIDELITY_CARD->FIDELITY_FAQ_MENU_LABEL"))}
${row("fidelity-rules", l("FIDELITY_CARD->FIDELITY_RULES_MENU_LABEL"))}
${row("fidelity-informative", l("FIDELITY_CARD->FIDELITY_INFORMATIVE_MENU_LABEL") || l("COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY"))}`;
