import CoreCollection from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { findByWords } from "../core/records/findByWords";
import type Region from "./Region";

/** Such a list of the current country. A subclass says which. */
export default abstract class Regions<
	T extends Region = Region,
> extends CoreCollection<T> {
	/** What the back end calls the list, in its address and in its answer. */
	abstract get listName(): string;

	override url(): string {
		return `${this.composeBaseURL()}/${this.listName}`;
	}

	params() {
		return { fields: "FULL" };
	}

	override parse(answer: Attributes | undefined, options?: unknown): unknown {
		super.parse(answer, options);
		const regions = answer?.[this.listName];
		return Array.isArray(regions) ? regions : [];
	}

	search(text: string): T[] {
		return findByWords(this.models, text);
	}

	getByDescription(description: string): T | undefined {
		return this.find((region) => region.get("description") === description);
	}
}
