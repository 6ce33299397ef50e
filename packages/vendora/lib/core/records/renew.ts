import { mapObject, omit } from "underscore";

/**
 * For an answer that tells all of a record: what it leaves out is over. What the app itself
 * has noted lasts.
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
