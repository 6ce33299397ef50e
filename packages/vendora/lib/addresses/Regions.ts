import Choices from "../core/records/Choices";
import { findByWords } from "../core/records/findByWords";
import type Region from "./Region";

/** All provinces or all states that an address can be in. */
export default abstract class Regions<
	T extends Region = Region,
> extends Choices<T> {
	params() {
		return { fields: "FULL" };
	}

	search(text: string): T[] {
		return findByWords(this.models, text);
	}

	getByDescription(description: string): T | undefined {
		return this.find((region) => region.get("description") === description);
	}
}
