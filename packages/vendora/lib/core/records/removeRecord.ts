import { ask } from "../device/ask";

import { sendCovered } from "../requests/sendCovered";
import type CoreModel from "./CoreModel";

interface Question {
	title: string;
	message: string;
	/** The second button removes the record. */
	buttonLabels: [string, string];
}

/**
 * Removes the record if the customer confirms it. The record stays in its list until the shop has
 * removed it.
 */
export function removeRecord(
	record: CoreModel,
	question: Question,
	onAnswer: () => void = () => {},
): void {
	ask(question, (isConfirmed) => {
		if (isConfirmed) destroy(record);
		onAnswer();
	});
}

function destroy(record: CoreModel): void {
	sendCovered((handlers) => record.destroy({ wait: true, ...handlers }));
}
