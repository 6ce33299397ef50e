import { type Failure, isRefused } from "../core/requests/failures";
import { sendCovered } from "../core/requests/sendCovered";
import type FidelityCard from "../loyalty/FidelityCard";

/** Tells whether a loyalty card belongs to whom it names, as soon as the shop has an answer. */
export function checkCard(
	card: FidelityCard,
	done: (isHers: boolean) => void,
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
