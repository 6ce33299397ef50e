import { mapObject, omit } from "underscore";

/**
 * For an answer that replaces a whole record. Attributes that the record has, but the answer
 * hasn't, become undefined, except the `lasting` ones, which the app itself has set.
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
