import { pause } from "../helpers/pause";
import { judge } from "./failures";

/**
 * The pauses before each look after an unclear answer. A gateway can give up while the shop is
 * still at work on the request.
 */
const PAUSES_MS = [0, 1000, 3000];

/**
 * After a failed change: whether the shop has made it all the same. `look` reads the record and
 * says whether it shows the change. It is called after a refusal, too, because the line can send
 * a request twice, and the shop then refuses the second one.
 */
export async function hasArrived(
	failure: unknown,
	look: () => Promise<boolean>,
): Promise<boolean> {
	const verdict = judge(failure);
	if (verdict === "off") return false;
	for (const ms of verdict === "unclear" ? PAUSES_MS : [0]) {
		await pause(ms);
		// A look can fail because the line is still gone.
		if (await look().catch(() => false)) return true;
	}
	return false;
}
