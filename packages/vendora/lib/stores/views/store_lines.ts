import { html } from "paneworks";

/** The address and the distance of a store, as in every row. `nameId` is the id of its name. */
export default (nameId?: string) => html`
<div class="description">
	<div class="name js-name" ${nameId && html`id="${nameId}"`}></div>
	<div class="address js-address"></div>
	<div class="postalCode js-postalCode"></div>
	<div class="title js-title"></div>
	<span class="for-screen-readers js-favourite"></span>
</div>
<div class="distance js-distance"></div>`;
