import { html } from "paneworks";
import { l } from "../../country/localizations";
import "./load_failure.css";

/**
 * Shown in place of content that couldn't be loaded. The view around it listens to
 * "click .js-retry" and tries again.
 */
export default (message = l("SERVER_ERROR->TEXT")) => html`
<div class="load-failure empty-state" role="alert">
	<i class="icon-alert"></i>
	<div class="heading">${message}</div>
	<button type="button" class="outline-button js-retry">${l("SERVER_ERROR->BUTTON")}</button>
</div>`;
