import type { FieldValues } from "paneworks";
import { readFaults } from "../core/records/faults";
import { CANCELLED, type Failure } from "../core/requests/failures";
import { sendCovered } from "../core/requests/sendCovered";
import GiftCard from "./GiftCard";

/**
 * Asks the shop for the gift card with the typed code. If the code is missing or unknown, the
 * form marks its field, and there is no toast.
 */
export function checkBalance(
	card: GiftCard,
	{ code }: FieldValues,
	then: () => void,
): void {
	const customAction = GiftCard.GIFTCARD_ACTION_CHECK;
	// The code is printed in groups, and typed like that. The shop has it without blanks.
	const typed = String(code ?? "").replace(/\s/g, "");
	card.clear({ silent: true }).set({ code: typed });
	if (!card.isValid({ action: customAction })) return;
	sendCovered(
		({ success, error }) =>
			card.fetch({
				network: "giftcard",
				customAction,
				success,
				error: (_card: unknown, failure: Failure) => {
					const isMarked = readFaults(failure).some(
						({ field }) => field === "code",
					);
					error(card, isMarked ? CANCELLED : failure);
				},
			}),
		then,
	);
}
