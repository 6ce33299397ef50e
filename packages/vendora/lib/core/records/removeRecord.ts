import { ask } from "../device/ask";

import { sendCovered } from "../requests/sendCovered";
import type CoreModel from "./CoreModel";

interface Question {
	title: string;
	message: string;
	/** The second button removes the record. */
	buttonLabels: [string, string];
}

/** Asks the customer, and removes the record. It stays in its list until the shop has removed it. */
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
