import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/** The id connects the labels and buttons of one row. */
export default ({ id }: { id: string }) => html`
<div class="credit-card js-card">
	<div class="ui-radio-button">
		<input type="radio" name="favorite" id="${id}">
		<label for="${id}">
			<span class="lines" id="${id}-lines">
				<b class="js-name"></b>
				<span class="js-number"></span>
				<span class="js-expiry"></span>
			</span>
		</label>
	</div>
	<span class="brand-mark js-brand"></span>
	<button type="button" class="inline-button js-delete" aria-describedby="${id}-lines">${l("USERS_CREDIT_CARDS->DELETE_CREDIT_CARD")}</button>
</div>`;
