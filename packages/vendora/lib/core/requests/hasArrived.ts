import { pause } from "../helpers/pause";
import { judge } from "./failures";

/**
 * The pauses before the app reads the record, after an unclear answer. A gateway can give up
 * while the shop is still at work on the request.
 */
const PAUSES_MS = [0, 1000, 3000];

/**
 * Call this after a change has failed: it returns whether the shop has made the change all the
 * same. `look` reads the record and returns whether the change is there. The record is also read
 * after a refusal, because a bad connection can send a request twice, and the shop then refuses
 * the second one.
 */
export async function hasArrived(
	failure: unknown,
	look: () => Promise<boolean>,
): Promise<boolean> {
	const verdict = judge(failure);
	if (verdict === "cancelled") return false;
	for (const ms of verdict === "unclear" ? PAUSES_MS : [0]) {
		await pause(ms);
		// Reading the record can fail, too, while the phone is still offline.
		if (await look().catch(() => false)) return true;
	}
	return false;
}
