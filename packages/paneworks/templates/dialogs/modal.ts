/*
 * Markup of a dialog: an overlay, and a container with empty content.
 */
import { html } from "../../lib/utils/html";

export default () => html`
<div class="js-overlay overlay"></div>
<div class="js-container container">
	<div class="js-content content"></div>
</div>`;
