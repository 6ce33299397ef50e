import type Choice from "./Choice";
import CoreCollection from "./CoreCollection";
import type { Attributes } from "./CoreModel";

/** What customers of the current country choose from. A subclass says which list it is. */
export default abstract class Choices<
	T extends Choice = Choice,
> extends CoreCollection<T> {
	/** What the back end calls it in the answer; its address has no capitals. */
	abstract get listName(): string;

	override get contentNames(): string[] {
		return [this.listName];
	}

	override url(): string {
		return `${this.composeBaseURL()}/${this.listName.toLowerCase()}`;
	}

	override parse(answer: Attributes | undefined, options?: unknown): unknown {
		super.parse(answer, options);
		const choices = answer?.[this.listName];
		return Array.isArray(choices) ? choices : [];
	}
}
