import { html, type Markup } from "paneworks";

/**
 * The product's title gets the id. The buttons of the row refer to it, so that screen readers
 * say which product they are for.
 */
export default (id: string, actions?: Markup) => html`
<div class="image js-image"></div>
<div class="text">
	<div class="product-name few-lines js-summary" id="${id}"></div>
	<div class="note">
		<div class="js-variant"></div>
		<div class="js-name"></div>
		<div class="js-sku"></div>
	</div>
</div>
${actions}`;
