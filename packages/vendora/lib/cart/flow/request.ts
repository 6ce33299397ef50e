import type { Failure } from "./verdict";

/** How the model library tells what became of a request. */
interface Handlers {
	success(record: unknown, answer: unknown): void;
	error(record: unknown, failure: Failure): void;
}

/** Sends what a record saves, loads or deletes, and gives the answer, or throws the failure. */
export function request<Answer>(
	send: (handlers: Handlers) => unknown,
): Promise<Answer> {
	return new Promise((resolve, reject) =>
		send({
			success: (_record, answer) => resolve(answer as Answer),
			error: (_record, failure) => reject(failure),
		}),
	);
}

/** An error first, like everybody else's callbacks; what one of them throws stays its own. */
export type Callback<Result = void> = (
	error?: unknown,
	result?: Result | null,
) => void;

export function callBack<Result>(
	work: Promise<Result>,
	done: Callback<Result> = () => {},
): void {
	work.then(
		(result) => queueMicrotask(() => done(null, result)),
		(failure) => queueMicrotask(() => done(failure)),
	);
}
