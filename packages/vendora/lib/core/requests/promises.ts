/** As records and lists take them. */
export interface Handlers<Answer = unknown> {
	success(record: unknown, answer: Answer): void;
	error(record: unknown, failure: unknown): void;
}

/** An error first. */
export type Callback<Result = void> = (
	error?: unknown,
	result?: Result | null,
) => void;

/** Sends what a record saves, loads or deletes, and gives the answer, or throws the failure. */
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

/** Waits for what calls back. */
export function answerOf<Result = unknown>(
	start: (done: Callback<Result>) => void,
): Promise<Result> {
	return new Promise((resolve, reject) =>
		start((error, result) =>
			error ? reject(error) : resolve(result as Result),
		),
	);
}

/** The other way round. What the callback throws stays its own. */
export function callBack<Result>(
	work: Promise<Result>,
	done: Callback<Result> = () => {},
): void {
	work.then(
		(result) => queueMicrotask(() => done(null, result)),
		(failure) => queueMicrotask(() => done(failure)),
	);
}
