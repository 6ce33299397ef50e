import { html } from "paneworks";
import storeLines from "./storeLines";

export default (label: string) => html`
<div class="list-item-wrapper">
	${storeLines()}
	<button type="button" class="inline-button show-detail js-change">${label}</button>
</div>`;
