import context from "ambientbox";
import type User from "../account/User";
import { getCountryCode } from "../core/country/countries";
import { getLanguage } from "../core/country/currentLanguage";
import { isCurvy } from "../core/device/curvy";
import { whenFetched } from "../core/records/whenFetched";

interface Tagger {
	sendTag(name: string, value: unknown): void;
}

/** Sends the tags that every customer has. The services choose their messages by them. */
export function sendPreferences(hub: Tagger): void {
	hub.sendTag("curvy", isCurvy());
	hub.sendTag("language", getLanguage());
	hub.sendTag("country", getCountryCode());
}

/** Sends tags whenever the customer's record or the cart changes. */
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
		whenFetched(user.fidelityCard, (failure) => {
			if (!failure) tellOfCard();
		});
	};
	pubsub.on("user:fetch", tell);
	pubsub.on("auth:logout", () => {
		hub.sendTag("fidelityCard", false);
		hub.sendTag("favoriteStoreIds", []);
		// When the next cart comes, only its code is sent, and not its number of products.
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
	// The first route may have read the customer's record already.
	if (user) tell(user);
}
