import context from "ambientbox";
import type { View } from "modelbase";
import { whenFetched } from "../core/records/whenFetched";
import type FidelityCard from "./FidelityCard";

/**
 * Calls back when the customer gets or changes the loyalty card, when another customer signs in,
 * and when the customer's record comes late. If the app couldn't find out yet whether there is a
 * card, it asks the shop again.
 */
export function followCard(view: View, onChange: () => void): void {
	let followed: FidelityCard | undefined;
	const follow = () => {
		const card = context.user?.fidelityCard;
		if (card === followed) return;
		if (followed) view.stopListening(followed, "change:code", onChange);
		followed = card;
		if (!card) return;
		view.listenTo(card, "change:code", onChange);
		whenFetched(card);
	};
	view.listenTo(context.pubsub, "auth:fetched auth:logout", () => {
		follow();
		onChange();
	});
	follow();
}
