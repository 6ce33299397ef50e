import { type Failure, isRefused } from "../core/requests/failures";
import { sendCovered } from "../core/requests/sendCovered";
import type FidelityCard from "../loyalty/FidelityCard";

/** Asks the shop whether the loyalty card belongs to the person whose name is in its record. */
export function checkCard(
	card: FidelityCard,
	done: (isOwner: boolean) => void,
): void {
	sendCovered<boolean>(
		(_handlers, finish) =>
			card.save(null, {
				customAction: "check",
				validate: false,
				success: () => finish(null, true),
				error: (_card: unknown, failure: Failure) =>
					isRefused(failure, [404]) ? finish(null, false) : finish(failure),
			}),
		done,
	);
}
