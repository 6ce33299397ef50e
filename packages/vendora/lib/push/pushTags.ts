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
export function sendPreferences(controller: Tagger): void {
	controller.sendTag("curvy", isCurvy());
	controller.sendTag("language", getLanguage());
	controller.sendTag("country", getCountryCode());
}

/** Sends tags whenever the customer's record or the cart changes. */
export function followCustomer(controller: Tagger): void {
	const { cart, pubsub, user } = context;
	const tellOfCard = () => {
		const { fidelityCard } = context.user ?? {};
		if (!fidelityCard) return;
		controller.sendTag("fidelityCard", fidelityCard.isAssociatedToUser());
	};
	const tell = (user: User) => {
		controller.sendTag("PKConsumer", user.id);
		controller.sendTag("favoriteStoreIds", user.getFavouriteStores());
		whenFetched(user.fidelityCard, (failure) => {
			if (!failure) tellOfCard();
		});
	};
	pubsub.on("user:fetch", tell);
	pubsub.on("auth:logout", () => {
		controller.sendTag("fidelityCard", false);
		controller.sendTag("favoriteStoreIds", []);
		// When the next cart comes, only its code is sent, and not its number of products.
		controller.sendTag("cartEntriesCount", 0);
	});
	pubsub.on("user:newFidelityCard", () =>
		controller.sendTag("fidelityCard", true),
	);
	pubsub.on("change:curvy", (curvy) => controller.sendTag("curvy", curvy));
	cart.on("change", () => {
		if (cart.hasChanged("code") || cart.hasChanged("guid"))
			controller.sendTag("cartCode", cart.getCode());
		else if (cart.hasChanged("totalUnitCount"))
			controller.sendTag("cartEntriesCount", cart.get("totalUnitCount"));
	});
	// The first route may have read the customer's record already.
	if (user) tell(user);
}
