import { type Collection, Model } from "modelbase";

export type ChoiceValue = string | number;
/** An entry of a plain list. A value without a label is shown itself. */
export type Choice = { value: ChoiceValue; label: string } | ChoiceValue;
/** Models show their `toString`, and their id is the value. */
export type Choices = Collection | Choice[];
/** The attribute that is the heading of a group, or a function that gives the heading. */
export type GroupBy = string | ((choice: never) => unknown);

/** Builds the options of a select. Neighbours with the same heading become a group. */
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

/** Compares ids as texts, because the values of options are texts. */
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
