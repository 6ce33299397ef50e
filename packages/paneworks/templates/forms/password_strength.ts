import { html } from "../../lib/utils/html";

/** The steps are hidden from screen readers, because they repeat the advice below them. */
export default (adviceId: string) => html`
<div class="security-indicator" aria-hidden="true">
	<span class="step insecure"></span>
	<span class="step not-insecure"></span>
	<span class="step secure"></span>
</div>
<div class="security-label" id="${adviceId}" aria-live="polite"></div>`;
