/*
 * Returns three identical skeleton lines for the cart. The line has no data in it, so it is built
 * once and repeated.
 */
import { html } from "paneworks";

const line = html`
<div class="cart-placeholder-line">
	<div class="skeleton picture"></div>
	<div class="texts">
		<div class="skeleton line"></div>
		<div class="skeleton line short"></div>
		<div class="skeleton line short"></div>
		<div class="skeleton line price"></div>
	</div>
	<div class="actions"><div class="skeleton line"></div><div class="skeleton line"></div></div>
</div>`;

export default () => html`${line}${line}${line}`;
