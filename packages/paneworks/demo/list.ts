/*
 * Shows three lists: one with garments in groups, one that stays busy refreshing and one that is
 * empty. All are rendered into the stage before the first page of garments is loaded and the busy
 * list is set going.
 */
import { Collection } from "modelbase";
import ListView from "../lib/listviews/ListView";
import { dress } from "./images";
import Garment from "./list/Garment";
import Garments from "./list/Garments";
import GarmentsListView from "./list/views/GarmentsListView";
import "./list.css";

export const title = "Lists";

const CUTS = ["Linen dress", "Silk dress", "Knitted dress", "Cotton dress"];
const COLOURS = {
	Navy: "#27344f",
	Camel: "#a8794c",
	Ash: "#6e6a66",
	Burgundy: "#7d2b2b",
	Sage: "#2e5a4c",
};
const REFRESH_MS = 1500;

/**
 * Five colours by four cuts make twenty garments, in order of colour. The Camel knitted dress has
 * row 1 and column 2: it costs 89 + 30 + 20 = 139, and as 1 + 2 is divisible by 3, it has an
 * offer.
 */
const stock = Object.entries(COLOURS).flatMap(([colour, value], row) =>
	CUTS.map(
		(name, column) =>
			new Garment({
				id: `${colour} ${name}`,
				name,
				colour,
				price: `€ ${89 + row * 30 + column * 10},00`,
				picture: dress(value),
				offer: (row + column) % 3 ? undefined : "You save € 20,00",
			}),
	),
);

class RefreshedList extends GarmentsListView {
	override onRefresh(done: () => void): void {
		setTimeout(done, REFRESH_MS);
	}
}

/** A list that refreshes for ever. */
class BusyList extends ListView {
	/**
	 * `done` is not called, so the refresh does not end.
	 */
	override onRefresh(): void {}
}

/** Resolves when the first page has loaded. */
export async function show(stage: HTMLElement): Promise<void> {
	const garments = new Garments();
	// The stock has to be set before `loadMore` is called below.
	garments.stock = stock;
	const pull = { pullToRefresh: true, pullToRefreshWithOverscroll: true };
	const list = new RefreshedList({
		...pull,
		collection: garments,
		wishlist: new Collection(stock.slice(1, 2)),
		groupBy: "colour",
	});
	const busy = new BusyList({ collection: [], ...pull });
	const empty = new ListView({
		collection: [],
		emptyText: "We did not find any stores matching your search",
	});
	for (const view of [list, busy, empty]) {
		view.el.classList.add("showcase-list");
		stage.append(view.render().el);
	}
	await new Promise<void>((done) => garments.loadMore(done));
	busy.pullToRefresh();
	await new Promise(requestNextAnimationFrame);
}
