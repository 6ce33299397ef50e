import type { Attributes } from "../../../core/records/CoreModel";

interface ActionButton {
	text: string;
	action: string;
}

/** The buttons that editors gave both a text and something to do. */
export function readButtons(fields: Attributes): ActionButton[] {
	return [1, 2].flatMap((number) => {
		const text = fields[`buttonText${number}`];
		const action = fields[`buttonAction${number}`];
		return text && action ? [{ text, action }] : [];
	});
}
