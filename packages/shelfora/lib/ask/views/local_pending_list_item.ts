import { html } from "paneworks";
import { utils } from "vendora";
import { l } from "../../core/texts";

/** The two buttons below the product. */
export default (titleId: string) => html`
<div class="actions">
	<button type="button" class="js-add-to-wishlist" ${utils.labelRowButton(titleId, "wish")}><i class="icon-wishlist"></i>${l("LOCAL-PENDIG-LIST-ITEM->ADD_TO_WISHLIST")}</button>
	<button type="button" class="js-remove" ${utils.labelRowButton(titleId, "remove")}><i class="icon-remove"></i>${l("LOCAL-PENDIG-LIST-ITEM->DELETE")}</button>
</div>`;
