type Done<Result> = (error?: unknown, result?: Result | null) => void;

/** Waits for what calls back, an error first. */
export function answerOf<Result = unknown>(
	start: (done: Done<Result>) => void,
): Promise<Result> {
	return new Promise((resolve, reject) =>
		start((error, result) =>
			error ? reject(error) : resolve(result as Result),
		),
	);
}
