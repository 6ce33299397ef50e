import { html } from "paneworks";

const card = html`
<div class="products-list-item">
	<div class="picture skeleton"></div>
	<div class="details">
		<div class="skeleton line"></div><div class="skeleton line price"></div>
	</div>
</div>`;

export default () => html`
<div class="products-cover" aria-hidden="true">
	<div class="products-list-header"><div class="skeleton line"></div></div>
	${card}${card}${card}${card}
</div>`;
