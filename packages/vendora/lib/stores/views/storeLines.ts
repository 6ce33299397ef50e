import context from "ambientbox";
import { type BaseView, html } from "paneworks";
import type Store from "../Store";
import type { StoreAddress } from "../StoreAttributes";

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
	const address = store.getAddress();
	const { line1, line2, postalCode } = address;
	const distance = store.getDistanceFromLastKnownPosition();
	const texts = {
		title: writeTown(address),
		address: `${line1} ${line2}`,
		postalCode,
		name: String(store),
		distance: context.geolocation.humanize(distance),
	};
	for (const [name, text] of Object.entries(texts))
		view.$(`.${name}`).text(text);
	view.el.classList.toggle("favourite", store.isFavourite());
}

/** With its province, unless that has the same name, as around Madrid. */
export function writeTown({ town, province }: StoreAddress): string {
	return province && province !== town ? `${town} (${province})` : town;
}
