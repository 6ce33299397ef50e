import { html, type Markup } from "paneworks";

export default (actions?: Markup) => html`
<div class="image js-image"></div>
<div class="text">
	<div class="product-name js-summary"></div>
	<div class="note">
		<div class="js-variant"></div>
		<div class="js-name"></div>
		<div class="js-sku"></div>
	</div>
</div>
${actions}`;
