import type { DataSnapshot } from "firebase/database";
import { type Backbone, type Collection, readAnswer } from "modelbase";
import type { ChildEvent } from "../client/FirebaseClient";

type Values = Backbone.ObjectHash;

export interface ListFillerOptions extends Backbone.CollectionSetOptions {
	order?: "asc" | "desc";
	bind?: boolean;
}

/**
 * Puts the children of the database into a list. Items that the list has already aren't added
 * again.
 */
export class ListFiller {
	#list: Collection;
	#options: ListFillerOptions;
	/** The position at which the first children are added to a descending list. */
	#position: number;

	constructor(list: Collection, options: ListFillerOptions, position: number) {
		this.#list = list;
		this.#options = options;
		this.#position = position;
	}

	/**
	 * Adds all children. A list that doesn't follow later changes also removes the items that aren't
	 * among them.
	 */
	fill(value: DataSnapshot): void {
		const items: Values[] = [];
		value.forEach((child) => {
			items.push(readAnswer(child.val()));
		});
		if (this.#isDescending) items.reverse();
		if (this.#options.bind === false) this.#list.set(items, this.#options);
		else this.#add(items, this.#position);
	}

	applyChange({ type, key, value, previous }: ChildEvent): void {
		const item = this.#list.get(key);
		if (type === "added")
			this.#add([value as Values], this.#placeAfter(previous));
		else if (type === "changed") item?.set(value as Values);
		else if (item) this.#list.remove(item);
	}

	get #isDescending(): boolean {
		return this.#options.order === "desc";
	}

	/**
	 * Adds items to a descending list at this position. Other lists get them at their end, or in the
	 * order of their own comparator.
	 */
	#add(items: Values[], at: number): void {
		const place = this.#isDescending ? { at } : {};
		this.#list.add(items, { ...this.#options, ...place });
	}

	/** The position of a new item in a descending list. The item with the previous key is below it. */
	#placeAfter(key: string | null): number {
		const { length } = this.#list;
		return key === null ? length : this.#list.indexOf(this.#list.get(key));
	}
}
