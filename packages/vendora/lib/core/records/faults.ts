import { validator } from "../helpers/validator";
import type { Failure } from "../requests/failures";

/** What is wrong with a field. Without a message the field is only marked. */
export interface FieldFault {
	field: string;
	message: string;
}

/** What a check finds: nothing when all is well. */
export type Fault = false | [field: string, message: string];

/** For the `validate` of a record: the faults in the order of their checks, or nothing. */
export function listFaults(...faults: Fault[]): FieldFault[] | undefined {
	const found = faults.flatMap((fault) =>
		fault ? { field: fault[0], message: fault[1] } : [],
	);
	return found.length > 0 ? found : undefined;
}

/** Blanks alone say nothing. */
export function isMissing(value: unknown): boolean {
	return String(value ?? "").trim() === "";
}

/** The field "email" of a form that can't do without it. */
export function checkEmail(
	email: unknown,
	mandatory: string,
	invalid: string,
): Fault {
	if (isMissing(email)) return ["email", mandatory];
	return !validator.isEmail(String(email)) && ["email", invalid];
}

/** What the shop found wrong with single fields. */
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
