import type { utils } from "vendora";
import { kept } from "../core/kept";

type Locator = InstanceType<typeof utils.Locator>;

/**
 * Remembers the planned end of a visit that the customer ends earlier. A reminder still comes
 * at that time, and must be ignored.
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

/** Whether the customer had already left the visit that was planned to end at this time. */
export function hasLeftBefore(end: number): boolean {
	return kept.leftEarly.get()?.includes(end) ?? false;
}
