/*
 * Writes a store into the parts of a row, and can do so again when the store changes: every text
 * is written each time, so an old favourite label is emptied.
 */
import context from "ambientbox";
import { l } from "../../core/country/localizations";
import type ViewParts from "../../core/views/ViewParts";
import type Store from "../Store";
import { writeTown } from "./writeTown";

/** Fills the texts of a row. A row without a store keeps its place and is invisible. */
export function fillStoreLines(
	row: HTMLElement,
	parts: ViewParts,
	store: Store | undefined,
): void {
	row.style.opacity = store ? "1" : "0";
	// An element with opacity 0 still takes taps and focus; inert stops both.
	row.inert = !store;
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
		favourite: store.isFavourite() ? l("STORES->FAVOURITE") : "",
	};
	for (const [name, text] of Object.entries(texts)) parts.write(name, text);
	row.classList.toggle("favourite", store.isFavourite());
}
