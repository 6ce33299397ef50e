import { judge } from "./failures";
import type { SyncOptions } from "./hybrisSync";

/**
 * For a read of a record that not every customer has. When the shop answers that it doesn't know the
 * record, the read succeeds with this answer.
 */
export function answerIfGone(
	options: SyncOptions,
	answer: object,
): SyncOptions {
	const { success, error } = options;
	return {
		...options,
		error: (failure) => {
			if (judge(failure) === "gone") success?.(answer);
			else error?.(failure);
		},
	};
}
