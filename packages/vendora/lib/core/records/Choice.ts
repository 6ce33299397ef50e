import { pick } from "underscore";
import CoreModel, { type Attributes } from "./CoreModel";
import { readTexts } from "./readTexts";

export interface ChoiceAttributes {
	displayName?: string;
	name?: string;
	description?: string;
}

/** An entry of a list that customers choose from. `toString` gives the text that they read. */
export default class Choice<
	T extends ChoiceAttributes = ChoiceAttributes,
> extends CoreModel<T> {
	/** Forms compare ids and codes with what was chosen, which is a text. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = super.parse(answer, options);
		return { ...record, ...readTexts(pick(record, "id", "code")) };
	}

	override toString(): string {
		const { displayName, name, description } = this.attributes;
		return displayName ?? name ?? description ?? super.toString();
	}
}
