import { html } from "paneworks";
import { labelRowButton } from "../../core/views/labelRowButton";
import store_lines from "./store_lines";

/** A screen reader calls the button by its label and the name of the store. */
export default (nameId: string, label: string) => html`
<div class="list-item-wrapper">
	${store_lines(nameId)}
	<button type="button" class="inline-button row-button js-change" ${labelRowButton(nameId, "choose")}>${label}</button>
</div>`;
