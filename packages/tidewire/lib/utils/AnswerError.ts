/** A line that is down can stay so for ever; nobody waits for an answer that long. */
export const ANSWER_TIMEOUT_MS = 10_000;

/** Browsers aren't always right when they say that there is no network. */
export const OFFLINE_TIMEOUT_MS = 1000;

/** Why an answer didn't come, in the words that the HTTP library has for it. */
export class AnswerError extends Error {
	constructor(
		readonly textStatus: "abort" | "timeout" | "error",
		cause?: unknown,
	) {
		super(cause instanceof Error ? cause.message : textStatus, { cause });
	}
}
