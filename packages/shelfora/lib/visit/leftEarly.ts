import type { utils } from "vendora";
import { kept } from "../core/kept";

type Locator = InstanceType<typeof utils.Locator>;

/**
 * Remembers the planned end of each visit that the customer ends before. At that time a
 * reminder still comes, which then has to be passed over.
 */
export function followVisits(locator: Locator): void {
	locator.on("in:locator", (_storeId, details?: { exitAt?: Date }) => {
		const { exitAt } = details ?? {};
		if (exitAt) kept.visitsEnd.set(exitAt.getTime());
	});
	locator.on("out:locator", () => {
		const end = kept.visitsEnd.get() ?? 0;
		if (end > Date.now())
			kept.leftEarly.set([...(kept.leftEarly.get() ?? []), end]);
		kept.visitsEnd.forget();
	});
}

/** Whether the visit that was to end at this time had been ended before. */
export function hasLeftBefore(end: number): boolean {
	return kept.leftEarly.get()?.includes(end) ?? false;
}
