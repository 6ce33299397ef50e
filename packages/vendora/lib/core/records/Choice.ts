import CoreModel from "./CoreModel";

export interface ChoiceAttributes {
	displayName?: string;
	name?: string;
	description?: string;
}

/** An entry of a list that customers choose from. `toString` gives the text that they read. */
export default class Choice<
	T extends ChoiceAttributes = ChoiceAttributes,
> extends CoreModel<T> {
	override toString(): string {
		const { displayName, name, description } = this.attributes;
		return displayName ?? name ?? description ?? super.toString();
	}
}
