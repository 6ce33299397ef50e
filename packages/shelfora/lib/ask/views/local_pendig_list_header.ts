/*
 * Builds the markup of the list header, with rows that stay hidden until the view has counts for
 * them.
 */
import { html } from "paneworks";
import { l } from "../../core/texts";

/**
 * The view finds a row by these names: for "done" they are `js-done`, `js-done-label` and the
 * `data-status` that a tap reads.
 */
const row = (status: string, icon: string) => html`
<button type="button" class="row-menu js-detail js-${status}" data-status="${status}" hidden>
	<i class="${icon}"></i><span class="js-${status}-label"></span><i class="icon-angle-right"></i>
</button>`;

/**
 * The last heading stands outside the `requested` block, so it stays when that block is hidden.
 */
export default () => html`
<div class="requested js-requested" hidden>
	<div class="heading" role="heading" aria-level="2">${l("LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_REQUESTED")}</div>
	${row("done", "icon-check")}
	${row("pending", "icon-bell")}
	${row("fail", "icon-alert")}
	${row("delivered", "icon-size")}
</div>
<div class="heading" role="heading" aria-level="2">${l("LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_PENDING_REQUEST")}</div>`;
