import { forEachLimit } from "../helpers/mapLimit";

interface FetchOptions {
	/** Whether a record of the live database is followed after it was read. */
	bind?: boolean;
}

interface Fetchable {
	fetch(options: FetchOptions & Handlers): unknown;
}

interface Handlers {
	success(): void;
	error(
		record: unknown,
		answer: unknown,
		options: { errorThrown?: unknown },
	): void;
}

/**
 * Reads a record. After a failure, `done` gets the error that was thrown, or else the failed
 * answer.
 */
export function fetchRecord(
	record: Fetchable,
	options: FetchOptions,
	done: (failure?: unknown) => void,
): void {
	record.fetch({
		...options,
		success: () => done(),
		error: (_record, answer, { errorThrown }) =>
			done(errorThrown instanceof Error ? errorThrown : answer),
	});
}

/** Reads records, at most `limit` at the same time, and gives the first failure when all have ended. */
export function fetchRecords(
	records: readonly Fetchable[],
	limit: number,
	done: (failure: unknown) => void,
): void {
	forEachLimit(
		records,
		limit,
		(record, next) => fetchRecord(record, {}, next),
		done,
	);
}
