import { Collection } from "modelbase";
import ListItemView from "../lib/listviews/ListItemView";
import ListView, {
	type ListRowOptions,
	type ListSelection,
} from "../lib/listviews/ListView";
import { html, setContent } from "../lib/utils/html";
import "./list.css";

export const title = "Lists";

const TOWNS: Record<string, string[]> = {
	Milano: [
		"Corso Vittorio Emanuele II 12",
		"Via della Spiga 18",
		"Via Torino 51",
		"Piazza Gae Aulenti 4",
	],
	Torino: ["Via Roma 104", "Via Garibaldi 23"],
	Verona: ["Via Mazzini 70"],
	Bologna: ["Via Indipendenza 8", "Galleria Cavour 1", "Via Rizzoli 30"],
	Firenze: ["Via dei Calzaiuoli 55", "Piazza della Repubblica 16"],
	Roma: [
		"Via del Corso 129",
		"Via Cola di Rienzo 200",
		"Via Nazionale 27",
		"Stazione Termini, Galleria Forum",
		"Viale Europa 91",
	],
	Napoli: ["Via Toledo 256", "Via dei Mille 40"],
	Bari: ["Via Sparano da Bari 115"],
	Palermo: ["Via Ruggero Settimo 19", "Via della Libertà 36"],
};
const REFRESH_MS = 1500;

const stores = new Collection(
	Object.entries(TOWNS).flatMap(([town, streets], index) =>
		streets.map((street, number) => {
			const distance = `${index * 87 + number * 2 + 1} km`;
			const hours = `Open until ${number % 2 ? "20:00" : "19:30"}`;
			return { town, street, hours, distance };
		}),
	),
);

class StoreRow extends ListItemView {
	override onRender(_rendered: boolean): unknown {
		const { street, hours, distance } = this.model?.attributes ?? {};
		setContent(
			this.el,
			html`<span><b>${street}</b>${hours}</span><small>${distance}</small><i class="icon-angle-right"></i>`,
		);
		return this;
	}
}

class StoreList extends ListView<StoreRow> {
	override addClass(): string {
		return "showcase-list";
	}

	override getListItemViewAtIndexWithOptions(
		_index: number,
		options: ListRowOptions<StoreRow>,
	): StoreRow {
		return new StoreRow(options);
	}

	override onSelectItem(
		_selection: ListSelection<StoreRow>,
		done: () => void,
	): void {
		done();
	}

	override onRefresh(done: () => void): void {
		setTimeout(done, REFRESH_MS);
	}
}

class BusyList extends StoreList {
	override onRefresh(): void {}
}

export function show(stage: HTMLElement): void {
	const options = {
		collection: stores,
		itemHeight: 72,
		pullToRefresh: true,
		pullToRefreshWithOverscroll: true,
	};
	const list = new StoreList({ ...options, groupBy: "town" });
	const busy = new BusyList({ ...options, pullToRefreshWithOverscroll: false });
	const empty = new StoreList({
		collection: [],
		emptyText: "We did not find any stores matching your search",
	});
	for (const { el } of [list, busy, empty].map((view) => view.render())) {
		stage.append(el);
	}
	requestNextAnimationFrame(() => busy.pullToRefresh());
}
