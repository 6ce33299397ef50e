import type { DataSnapshot } from "firebase/database";
import { type Backbone, type Collection, forgetNulls } from "modelbase";
import type { ChildEvent } from "../client/FirebaseClient";

type Values = Backbone.ObjectHash;

export interface IntakeOptions extends Backbone.CollectionSetOptions {
	order?: "asc" | "desc";
	bind?: boolean;
}

/**
 * Puts the children of the database into a list. Items that the list has already aren't added
 * again.
 */
export class Intake {
	#list: Collection;
	#options: IntakeOptions;
	/** The position of the first children when the last one stands at the top. */
	#position: number;

	constructor(list: Collection, options: IntakeOptions, position: number) {
		this.#list = list;
		this.#options = options;
		this.#position = position;
	}

	/**
	 * A list that doesn't follow later changes takes exactly this state, so other items are
	 * removed.
	 */
	takeValue(value: DataSnapshot): void {
		const items: Values[] = [];
		value.forEach((child) => {
			items.push(forgetNulls(child.val()));
		});
		if (this.#isDescending) items.reverse();
		if (this.#options.bind === false) this.#list.set(items, this.#options);
		else this.#add(items, this.#position);
	}

	takeChange({ type, key, value, previous }: ChildEvent): void {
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
	 * The position counts for a descending list. Others grow at their end, or in the order of
	 * their own comparator.
	 */
	#add(items: Values[], at: number): void {
		const place = this.#isDescending ? { at } : {};
		this.#list.add(items, { ...this.#options, ...place });
	}

	/** The previous key belongs to the item below in a descending list. */
	#placeAfter(key: string | null): number {
		const { length } = this.#list;
		return key === null ? length : this.#list.indexOf(this.#list.get(key));
	}
}
