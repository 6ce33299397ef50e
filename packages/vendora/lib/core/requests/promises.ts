/** The handlers that records and lists take in their options. */
export interface Handlers<Answer = unknown> {
	success(record: unknown, answer: Answer): void;
	error(record: unknown, failure: unknown): void;
}

/** Gets an error, or the result. */
export type Callback<Result = void> = (
	error?: unknown,
	result?: Result | null,
) => void;

/** Turns a request of a record or a list into a promise. */
export function request<Answer>(
	send: (handlers: Handlers<Answer>) => unknown,
): Promise<Answer> {
	return new Promise((resolve, reject) =>
		send({
			success: (_record, answer) => resolve(answer),
			error: (_record, failure) => reject(failure),
		}),
	);
}

/** Turns a function that calls back into a promise. */
export function answerOf<Result = unknown>(
	start: (done: Callback<Result>) => void,
): Promise<Result> {
	return new Promise((resolve, reject) =>
		start((error, result) =>
			error ? reject(error) : resolve(result as Result),
		),
	);
}

/**
 * Calls back with the outcome of a promise. If the callback itself throws an error, it isn't
 * called again.
 */
export function callBack<Result>(
	work: Promise<Result>,
	done: Callback<Result> = () => {},
): void {
	work.then(
		(result) => queueMicrotask(() => done(null, result)),
		(failure) => queueMicrotask(() => done(failure)),
	);
}
