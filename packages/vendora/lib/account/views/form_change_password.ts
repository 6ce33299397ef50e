import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The hidden email address tells the phone's password manager for which account to save the password. */
export default ({ email }: { email: string }) => html`
<input type="email" autocomplete="username" value="${email}" hidden>
<div class="js-fields"></div>
<button class="important-button block-button disabled js-save" aria-disabled="true">${l("USER_CHANGE_PASSWORD->CONFIRM")}</button>`;
