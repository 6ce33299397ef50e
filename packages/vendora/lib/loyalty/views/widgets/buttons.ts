import type { Attributes } from "../../../core/records/CoreModel";

interface ActionButton {
	text: string;
	action: string;
}

/** Reads up to two buttons. One without a text or without an action is left out. */
export function readButtons(fields: Attributes): ActionButton[] {
	return [1, 2].flatMap((number) => {
		const text = fields[`buttonText${number}`];
		const action = fields[`buttonAction${number}`];
		return text && action ? [{ text, action }] : [];
	});
}
