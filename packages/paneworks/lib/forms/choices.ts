import { type Collection, Model } from "modelbase";

export type ChoiceValue = string | number;
/** An entry of a plain list; a value alone is its own label. */
export type Choice = { value: ChoiceValue; label: string } | ChoiceValue;
/** Models are shown by their `toString` and chosen by their id. */
export type Choices = Collection | Choice[];
/** The attribute that heads a group of neighbours, or what gives its text. */
export type GroupBy = string | ((choice: never) => unknown);

/** The options of a select; a heading that comes back opens a new group. */
export function toOptions(
	choices: (Model | Choice)[],
	groupBy?: GroupBy | null,
): HTMLElement[] {
	const elements: HTMLElement[] = [];
	let group: HTMLOptGroupElement | undefined;
	for (const choice of choices) {
		const heading = groupBy ? headingOf(choice, groupBy) : undefined;
		if (heading === undefined || heading === null) {
			group = undefined;
			elements.push(toOption(choice));
			continue;
		}
		if (group?.label !== String(heading)) {
			group = document.createElement("optgroup");
			group.label = String(heading);
			elements.push(group);
		}
		group.append(toOption(choice));
	}
	return elements;
}

/** Values of options are texts: 1 and "1" are the same choice. */
export function findModel(
	collection: Collection,
	value: string,
): Model | undefined {
	return collection.models.find(({ id }) => String(id) === value);
}

function toOption(choice: Model | Choice): HTMLOptionElement {
	if (choice instanceof Model) {
		const option = new Option(String(choice), String(choice.id));
		option.disabled = isDisabled(choice);
		return option;
	}
	if (typeof choice !== "object") {
		return new Option(String(choice), String(choice));
	}
	return new Option(choice.label, String(choice.value));
}

function headingOf(choice: Model | Choice, groupBy: GroupBy): unknown {
	if (typeof groupBy === "function") return groupBy(choice as never);
	if (choice instanceof Model) return choice.get(groupBy);
	return (Object(choice) as Record<string, unknown>)[groupBy];
}

function isDisabled(model: Model & { isDisabled?: unknown }): boolean {
	const { isDisabled } = model;
	const answer =
		typeof isDisabled === "function" ? isDisabled.call(model) : isDisabled;
	return answer === true;
}
