import { validator } from "../helpers/validator";
import type { Failure } from "../requests/failures";

/** A fault of a field. Without a message the field is only marked. */
export interface FieldFault {
	field: string;
	message: string;
}

/** The result of a check; false when the field is valid. */
export type Fault = false | [field: string, message: string];

/** For the `validate` of a record: all faults in the order of their checks; undefined without any. */
export function listFaults(...faults: Fault[]): FieldFault[] | undefined {
	const found = faults.flatMap((fault) =>
		fault ? { field: fault[0], message: fault[1] } : [],
	);
	return found.length > 0 ? found : undefined;
}

/** Whether a field is empty. A text that has only blanks counts as empty. */
export function isMissing(value: unknown): boolean {
	return String(value ?? "").trim() === "";
}

/** Checks the field "email" of a form that requires it. */
export function checkEmail(
	email: unknown,
	mandatory: string,
	invalid: string,
): Fault {
	if (isMissing(email)) return ["email", mandatory];
	return !validator.isEmail(String(email)) && ["email", invalid];
}

/** The faults of single fields that the shop names in a failure. */
export function readFaults(failure: Failure): FieldFault[] {
	const { responseText, responseJSON } = failure;
	const { errors } = Object(
		responseText === undefined ? failure : responseJSON,
	);
	if (!Array.isArray(errors)) return [];
	return errors
		.filter((error) => error?.subject)
		.map(({ subject, message }) => ({
			field: subject,
			message: message ?? "",
		}));
}
