import context from "ambientbox";
import { l } from "../core/country/localizations";
import { callBack } from "../core/requests/promises";
import { changeCard } from "./cardRequests";
import type FidelityCard from "./FidelityCard";

/** Blocks a lost card and gives its holder another one, once she has confirmed it. */
export function renewCard(card: FidelityCard, done: () => void): void {
	const { dialogs, loadingScreen, pubsub } = context;
	const request = {
		title: l("FIDELITY_CARD->RENEW_TITLE"),
		message: l("FIDELITY_CARD->RENEW_DESCRIPTION"),
		buttonLabels: [
			l("FIDELITY_CARD->CANCEL_BUTTON"),
			l("FIDELITY_CARD->RENEW_BUTTON"),
		],
	};
	dialogs.confirm(request, (button) => {
		if (button !== 2) {
			done();
			return;
		}
		loadingScreen?.show();
		callBack(changeCard(card, "renew"), (error) => {
			loadingScreen?.hide();
			if (error) pubsub.trigger("error", error);
			else pubsub.trigger("notify", l("FIDELITY_CARD->RENEW_SUCCESS_MESSAGE"));
			done();
		});
	});
}
