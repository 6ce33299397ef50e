import { html } from "paneworks";
import store_lines from "./store_lines";

export default (label: string) => html`
<div class="list-item-wrapper">
	${store_lines()}
	<button type="button" class="inline-button show-detail js-change">${label}</button>
</div>`;
