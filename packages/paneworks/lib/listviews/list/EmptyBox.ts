import { type Content, setContent } from "../../utils/html";
import type ListView from "../ListView";
import createBox from "./createBox";

/** A collection that hasn't been fetched after this time is taken as one that never will be. */
const FETCH_START_MS = 1000;

/** Tells the customer that a list is empty, as soon as this is certain. */
export default class EmptyBox {
	readonly el = createBox("listview-empty empty");
	readonly #list: ListView;
	#isKnown = true;
	#showTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(list: ListView) {
		this.#list = list;
		this.el.hidden = true;
	}

	/** Waits for the first answer when the collection is to be fetched. */
	wait(): void {
		this.#checkFetched();
		const { collection } = this.#list;
		if (!collection || this.#isKnown) return;
		this.#list.listenTo(collection, "sync reset", () => this.#markKnown());
		// A failed fetch doesn't tell whether the list is empty.
		this.#list.listenTo(collection, "error", () => this.#checkFetched());
		this.#showTimer = setTimeout(() => {
			this.#markKnown();
			this.update();
		}, FETCH_START_MS);
	}

	/** Adds the text, and the view of the options, which belongs to the caller. */
	build(): void {
		const { emptyText, emptyView } = this.#list.options;
		this.fill(emptyText);
		if (emptyView) {
			this.el.append(emptyView.el);
			emptyView.render();
		}
		this.update();
	}

	fill(content: Content = ""): void {
		setContent(this.el, content);
	}

	update(): void {
		const { collection } = this.#list;
		const isEmpty = !collection?.length && !collection?.fetching;
		this.el.hidden = !isEmpty || !this.#isKnown;
	}

	destroy(): void {
		clearTimeout(this.#showTimer);
	}

	#checkFetched(): void {
		clearTimeout(this.#showTimer);
		this.#isKnown = this.#list.collection?.fetched !== false;
	}

	#markKnown(): void {
		this.#isKnown = true;
	}
}
