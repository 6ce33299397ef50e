/** The longest wait for an answer, since a connection can be lost for ever. */
export const ANSWER_TIMEOUT_MS = 10_000;

/** The wait when the browser says that it is offline, which isn't always true. */
export const OFFLINE_TIMEOUT_MS = 1000;

/** The reason why no answer came. It has the names that the HTTP library uses. */
export class AnswerError extends Error {
	constructor(
		readonly textStatus: "abort" | "timeout" | "error",
		cause?: unknown,
	) {
		super(cause instanceof Error ? cause.message : textStatus, { cause });
	}
}
