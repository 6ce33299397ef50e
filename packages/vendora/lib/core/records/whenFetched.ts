import type CoreCollection from "./CoreCollection";

/** Calls back at once, or as soon as the answer that a list waits for has come or failed. */
export function whenFetched(
	list: Pick<CoreCollection, "fetching" | "on" | "off"> | undefined,
	done: () => void,
): void {
	if (!list?.fetching) {
		done();
		return;
	}
	const settle = () => {
		list.off("sync error", settle);
		done();
	};
	list.on("sync error", settle);
}
