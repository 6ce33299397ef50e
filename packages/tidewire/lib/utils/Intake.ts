import type { DataSnapshot } from "firebase/database";
import { type Backbone, type Collection, forgetNulls } from "modelbase";
import type { ChildEvent } from "../client/FirebaseClient";

type Values = Backbone.ObjectHash;

export interface IntakeOptions extends Backbone.CollectionSetOptions {
	order?: "asc" | "desc";
	bind?: boolean;
}

/**
 * Brings what the database tells of its children into a list. Items that the list
 * holds already aren't added again.
 */
export class Intake {
	#list: Collection;
	#options: IntakeOptions;
	/** Where the children that are there at first go, when the last one leads. */
	#position: number;

	constructor(list: Collection, options: IntakeOptions, position: number) {
		this.#list = list;
		this.#options = options;
		this.#position = position;
	}

	/** A list that won't hear of later changes takes this state as it is. */
	takeValue(value: DataSnapshot): void {
		const items: Values[] = [];
		value.forEach((child) => {
			items.push(forgetNulls(child.val()));
		});
		if (this.#isDescending) items.reverse();
		if (this.#options.bind === false) this.#list.set(items, this.#options);
		else this.#add(items, this.#position);
	}

	takeNews({ type, key, value, previous }: ChildEvent): void {
		const item = this.#list.get(key);
		if (type === "added")
			this.#add([value as Values], this.#placeAfter(previous));
		else if (type === "changed") item?.set(value as Values);
		else if (item) this.#list.remove(item);
	}

	get #isDescending(): boolean {
		return this.#options.order === "desc";
	}

	/** An ascending list grows at its end, or as its own order wants it. */
	#add(items: Values[], at: number): void {
		const place = this.#isDescending ? { at } : {};
		this.#list.add(items, { ...this.#options, ...place });
	}

	/** In a descending list the one before stands below. */
	#placeAfter(key: string | null): number {
		const { length } = this.#list;
		return key === null ? length : this.#list.indexOf(this.#list.get(key));
	}
}
