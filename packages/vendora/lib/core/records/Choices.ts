import type Choice from "./Choice";
import CoreCollection from "./CoreCollection";
import type { Attributes } from "./CoreModel";

/** A list that customers of the current country choose from. A subclass says which one. */
export default abstract class Choices<
	T extends Choice = Choice,
> extends CoreCollection<T> {
	/**
	 * The name of the list in the shop's answer. In lower case it is also the end of the list's
	 * address.
	 */
	abstract get listName(): string;

	override url(): string {
		return `${this.composeBaseURL()}/${this.listName.toLowerCase()}`;
	}

	override parse(answer: Attributes | undefined, options?: unknown): unknown {
		super.parse(answer, options);
		const choices = answer?.[this.listName];
		return Array.isArray(choices) ? choices : [];
	}
}
