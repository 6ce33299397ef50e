/*
 * Draws the outline shown in place of products: a header line and rows of empty cards.
 */
import { html } from "paneworks";

/**
 * The same card is repeated: three columns give six of them.
 */
const card = html`
<div class="products-list-item">
	<div class="picture skeleton"></div>
	<div class="details">
		<div class="skeleton line"></div><div class="skeleton line price"></div>
	</div>
</div>`;

interface Grid {
	itemsPerRow: number;
}

/** The first two rows of a grid. */
export default ({ itemsPerRow }: Grid) => html`
<div class="products-cover" style="--columns: ${itemsPerRow}" aria-hidden="true">
	<div class="products-list-header"><div class="skeleton line"></div></div>
	${Array.from({ length: 2 * itemsPerRow }, () => card)}
</div>`;
