import context from "ambientbox";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";

const PERIOD_MS = 120_000;

let timer: ReturnType<typeof setTimeout> | undefined;
let isAsking = false;

/**
 * Reads the states of the requests again and again: the first time at once, then a period
 * after each answer. The whole app shares one schedule.
 */
export function startCheckRequestPickingId(periodMs = PERIOD_MS): void {
	const isFollowing = kept.isFollowing.get() === true;
	if (timer !== undefined || !context.collections?.productsRequestedPicking)
		return;
	kept.isFollowing.set(true);
	// The answer that is on its way schedules the next read.
	if (isAsking) return;
	timer = setTimeout(() => readAndPlan(periodMs), isFollowing ? periodMs : 0);
}

export function stopCheckRequestPickingId(): void {
	kept.isFollowing.set(false);
	clearTimeout(timer);
	timer = undefined;
}

/** Reads the list, and plans the next read. Outside of a store this ends by itself. */
function readAndPlan(periodMs: number): void {
	timer = undefined;
	if (!getStoreId()) {
		stopCheckRequestPickingId();
		return;
	}
	const { collections, models } = context;
	// After midnight the store gives another number. When that comes, the list is read, too.
	if (models.pickingId?.isOfToday() === false) {
		models.pickingId.request();
		startCheckRequestPickingId(periodMs);
		return;
	}
	isAsking = true;
	const goOn = () => {
		isAsking = false;
		if (kept.isFollowing.get()) startCheckRequestPickingId(periodMs);
	};
	collections.productsRequestedPicking?.fetch({ success: goOn, error: goOn });
}
