import context from "ambientbox";
import { l } from "../core/country/localizations";
import { ask } from "../core/device/ask";
import { callBack } from "../core/requests/promises";
import { sendCovered } from "../core/requests/sendCovered";
import { changeCard } from "./cardRequests";
import type FidelityCard from "./FidelityCard";

/**
 * Asks the customer to confirm, and then replaces a lost card by a new one. The lost card is
 * blocked.
 */
export function renewCard(card: FidelityCard, done: () => void): void {
	const question = {
		title: l("FIDELITY_CARD->RENEW_TITLE"),
		message: l("FIDELITY_CARD->RENEW_DESCRIPTION"),
		buttonLabels: [
			l("FIDELITY_CARD->CANCEL_BUTTON"),
			l("FIDELITY_CARD->RENEW_BUTTON"),
		],
	};
	ask(question, (isConfirmed) => {
		if (!isConfirmed) {
			done();
			return;
		}
		sendCovered(
			(_handlers, end) => callBack(changeCard(card, "renew"), end),
			() => {
				const text = l("FIDELITY_CARD->RENEW_SUCCESS_MESSAGE");
				context.pubsub.trigger("notify", text);
				done();
			},
			done,
		);
	});
}
