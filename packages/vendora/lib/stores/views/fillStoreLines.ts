import context from "ambientbox";
import type { BaseView } from "paneworks";
import type Store from "../Store";
import { writeTown } from "./writeTown";

/** Fills the lines of a row; a row without a store keeps its place and shows nothing. */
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
