import { Collection, type Model } from "modelbase";
import { debounceTrailing } from "../../utils/debounce";
import { type Content, setContent } from "../../utils/html";
import type { default as ListItemView, ModelOf } from "../ListItemView";
import ListRefresh from "./ListRefresh";
import { createBox } from "./ListRows";
import type { ListCollection, ListSettings, ListViewOptions } from "./options";

/** Follows the collection: what comes, goes or moves in it does so in the list. */
export default class ListContents<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends ListRefresh<Row, Options> {
	readonly emptyBox = createBox("listview-empty empty");
	/** Made here of plain models, which must not keep it alive once it is replaced. */
	#ownCollection: Collection | undefined;
	/** One layout serves all models that come, or go, in one turn. */
	readonly #addLater = debounceTrailing(() => this.onAdd(), 0);
	readonly #removeLater = debounceTrailing(() => this.onRemove(), 0);

	constructor(options: ListSettings<Options>) {
		super(options);
		this.collection = undefined;
		this.setCollection(options.collection);
	}

	getCollection(): ListCollection | undefined {
		return this.collection;
	}

	/** Shows another collection. Plain models get one of the same class as the last. */
	setCollection(items?: ListCollection | Model[] | null): void {
		const last = this.collection;
		if (last) this.stopListening(last);
		if (items !== this.#ownCollection) this.#dropOwnCollection();
		if (Array.isArray(items)) {
			const Wrapper = (last?.constructor ?? Collection) as typeof Collection;
			this.#ownCollection = new Wrapper(items);
		}
		this.collection =
			this.#ownCollection ?? (items as ListCollection | null) ?? undefined;
		if (this.collection) {
			this.listenTo(this.collection, "sync", () => this.onSync());
			this.listenTo(this.collection, "reset", () => this.onReset());
			this.listenTo(this.collection, "sort", () => this.onSort());
			this.listenTo(this.collection, "add", this.#addLater);
			this.listenTo(this.collection, "remove", this.#removeLater);
		}
		this.reset();
	}

	/** Replaces all that the list shows while it is empty. */
	setEmptyText(text: Content): void {
		this.options.emptyText = text;
		setContent(this.emptyBox, text);
	}

	/** Measures the list and shows its items again, in the next frame. */
	refresh(): this {
		this.requestAnimationFrame(() => this.inFrame(() => this.#showAll()));
		return this;
	}

	reset(): void {
		this.onReset();
	}

	sync(): void {
		this.onSync();
	}

	onAdd(): void {
		this.onSync();
	}

	onRemove(): void {
		this.sync();
	}

	onSync(): void {
		this.emptyBox.hidden = this.getItemsCount() > 0;
		this.#showAll();
	}

	/** Items may have changed their sizes and groups with their order. */
	onSort(): void {
		this.#showAll();
	}

	/** A new set of items is shown from its start. */
	onReset(): void {
		if (!this.rendered) return;
		this.items.forEach((item, index) => {
			item.index = index;
		});
		this.requestAnimationFrame(() => {
			this.x = 0;
			this.y = 0;
			this.el.scrollTop = 0;
			this.el.scrollLeft = 0;
			this.inFrame(() => this.sync());
		});
	}

	override onDestroy(): void {
		this.#addLater.cancel();
		this.#removeLater.cancel();
		this.#dropOwnCollection();
		super.onDestroy();
	}

	#showAll(): void {
		if (!this.rendered || this.isDestroyed()) return;
		this.resizeContainer();
		this.updateAllContents();
	}

	#dropOwnCollection(): void {
		const { models = [] } = this.#ownCollection ?? {};
		for (const model of models)
			model.off("all", undefined, this.#ownCollection);
		this.#ownCollection = undefined;
	}
}
