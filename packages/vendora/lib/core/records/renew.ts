import { mapObject, omit } from "underscore";

/**
 * Completes an answer that has all attributes of a record: those that it leaves out become
 * undefined, except the `lasting` ones, which the app itself has set.
 */
export function renew<Answer extends object>(
	known: object | undefined,
	answer: Answer,
	lasting: string[] = [],
): Answer {
	return {
		...mapObject(omit(known ?? {}, lasting), () => undefined),
		...answer,
	};
}
