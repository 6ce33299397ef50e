import context from "ambientbox";
import type User from "../account/User";
import { getCountryCode } from "../core/country/countries";
import { getLanguage } from "../core/country/currentLanguage";
import { isCurvy } from "../core/device/curvy";
import { whenFetched } from "../core/records/whenFetched";

interface Tagger {
	sendTag(name: string, value: unknown): void;
}

/** What the services know of every customer, by which they choose their messages. */
export function sendPreferences(hub: Tagger): void {
	hub.sendTag("curvy", isCurvy());
	hub.sendTag("language", getLanguage());
	hub.sendTag("country", getCountryCode());
}

/** Keeps the services up to date about the customer and her cart. */
export function followCustomer(hub: Tagger): void {
	const { cart, pubsub, user } = context;
	const tellOfCard = () => {
		const { fidelityCard } = context.user ?? {};
		if (!fidelityCard) return;
		hub.sendTag("fidelityCard", fidelityCard.isAssociatedToUser());
	};
	const tell = (user: User) => {
		hub.sendTag("PKConsumer", user.id);
		hub.sendTag("favoriteStoreIds", user.getFavouriteStores());
		whenFetched(user.fidelityCard, tellOfCard);
	};
	pubsub.on("user:fetch", tell);
	pubsub.on("auth:logout", () => {
		hub.sendTag("fidelityCard", false);
		hub.sendTag("favoriteStoreIds", []);
		// The cart that comes next tells its code alone.
		hub.sendTag("cartEntriesCount", 0);
	});
	pubsub.on("user:newFidelityCard", () => hub.sendTag("fidelityCard", true));
	pubsub.on("change:curvy", (curvy) => hub.sendTag("curvy", curvy));
	cart.on("change", () => {
		if (cart.hasChanged("code") || cart.hasChanged("guid"))
			hub.sendTag("cartCode", cart.getCode());
		else if (cart.hasChanged("totalUnitCount"))
			hub.sendTag("cartEntriesCount", cart.get("totalUnitCount"));
	});
	// The first route may have read the customer's record before.
	if (user) tell(user);
}
