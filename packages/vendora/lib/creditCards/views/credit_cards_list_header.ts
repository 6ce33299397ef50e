import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The part about fast checkout shows only in the account. */
export default ({ userMenu }: { userMenu?: boolean }) => html`
${
	userMenu &&
	html`
<h2 class="heading">${l("USERS_CREDIT_CARDS->HEADER_TITLE")}</h2>
<p class="note">${l("USERS_CREDIT_CARDS->HEADER_DESCRIPTION")}</p>
<div class="switch-row">
	<span class="js-status" aria-hidden="true"></span>
	<div class="js-switch"></div>
</div>`
}
<div class="js-label"></div>`;
