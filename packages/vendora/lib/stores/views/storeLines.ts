import context from "ambientbox";
import { type BaseView, html } from "paneworks";
import type Store from "../Store";

/** Where a store is, and how far away, as every row tells it. */
export default () => html`
<div class="description">
	<div class="title"></div>
	<div class="address"></div>
	<div class="postalCode"></div>
	<div class="name"></div>
</div>
<div class="distance"></div>`;

/** Fills the lines of a row; one without a store is there and shows nothing. */
export function fillStoreLines(view: BaseView, store: Store | undefined): void {
	view.el.style.opacity = store ? "1" : "0";
	view.el.inert = !store;
	if (!store) return;
	const { town, province, line1, line2, postalCode } = store.getAddress();
	const distance = store.getDistanceFromLastKnownPosition();
	const texts = {
		title: `${town} ${province && `(${province})`}`,
		address: `${line1} ${line2}`,
		postalCode,
		name: String(store),
		distance: context.geolocation.humanize(distance),
	};
	for (const [name, text] of Object.entries(texts))
		view.$(`.${name}`).text(text);
	view.el.classList.toggle("favourite", store.isFavourite());
}
