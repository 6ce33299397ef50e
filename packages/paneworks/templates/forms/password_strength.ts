import { html } from "../../lib/utils/html";

/** The steps only repeat what the advice below them says. */
export default (adviceId: string) => html`
<div class="security-indicator" aria-hidden="true">
	<span class="step insecure"></span>
	<span class="step not-insecure"></span>
	<span class="step secure"></span>
</div>
<div class="security-label" id="${adviceId}" aria-live="polite"></div>`;
