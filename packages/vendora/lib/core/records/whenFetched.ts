import type { Emitter } from "modelbase";

/** Calls back at once, or as soon as the answer that a record or a list waits for has come or failed. */
export function whenFetched(
	target: (Emitter & { fetching: boolean }) | undefined,
	done: () => void,
): void {
	if (!target?.fetching) {
		done();
		return;
	}
	const settle = () => {
		target.off("sync error", settle);
		done();
	};
	target.on("sync error", settle);
}
