import { ask } from "../device/ask";
import { type Failure, isRefused } from "../requests/failures";
import { sendCovered } from "../requests/sendCovered";
import type CoreModel from "./CoreModel";

interface Question {
	title: string;
	message: string;
	/** The second one removes it. */
	buttonLabels: [string, string];
}

/** Once the customer has confirmed it. The record stays until the shop has removed it. */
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
	sendCovered((handlers) =>
		record.destroy({
			wait: true,
			success: handlers.success,
			error: (_record: CoreModel, failure: Failure) => {
				if (!isRefused(failure, [404])) handlers.error(record, failure);
				else {
					// It is gone: removed on another device, or when an answer got lost.
					handlers.success(record, {});
					record.trigger("destroy", record, record.collection);
				}
			},
		}),
	);
}
