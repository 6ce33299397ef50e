import type { utils } from "vendora";
import { kept } from "../core/kept";

type Locator = InstanceType<typeof utils.Locator>;

/** Notes when a visit would have ended that the customer ends before: its reminder is still to come. */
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

/** Whether the customer had left a store before the end of her visit. */
export function hasLeftBefore(end: number): boolean {
	return kept.leftEarly.get()?.includes(end) ?? false;
}
