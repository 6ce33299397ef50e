import type { Emitter } from "modelbase";
import { judge } from "../requests/failures";

/** A record or a list. */
interface Fetchable extends Emitter {
	fetching: boolean;
	fetched: boolean;
	fetch(options?: object): unknown;
}

type Done = (failure?: unknown) => void;

/**
 * Waits for a record or a list, and asks for it once more if it hasn't come, except after a
 * request that has timed out. `done` is always called; it gets a failure only if the record or
 * list is still missing.
 */
export function whenFetched(
	target: Fetchable | undefined,
	done: Done = () => {},
): void {
	whenAnswered(target, (failure) => {
		const isFinal = ["cancelled", "silent"].includes(judge(failure));
		if (!target || target.fetched || isFinal) {
			done(failure);
			return;
		}
		// When several callers wait, only the first one sends the request.
		if (!target.fetching) target.fetch({ reset: true });
		whenAnswered(target, done);
	});
}

/** Calls back at once when no request is under way. */
function whenAnswered(target: Fetchable | undefined, done: Done): void {
	if (!target?.fetching) {
		done();
		return;
	}
	const onAnswer = (source: unknown, failure: unknown) => {
		// A list passes on the events of its records.
		if (source !== target) return;
		target.off("sync error", onAnswer);
		done(target.fetched ? undefined : failure);
	};
	target.on("sync error", onAnswer);
}
