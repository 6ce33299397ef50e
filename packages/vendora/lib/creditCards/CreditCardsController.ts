import context from "ambientbox";
import { create } from "classbin";
import type { Middleware } from "routeworks";
import { currentCountryIsItaly } from "../core/country/countries";
import Performance from "../core/performance/Performance";
import type { FetchOptions } from "../core/records/CoreCollection";
import type CreditCard from "./CreditCard";
import type CreditCards from "./CreditCards";
import type CreditCardsAdditionalData from "./CreditCardsAdditionalData";

declare module "ambientbox" {
	interface Collections {
		/** The saved cards of the customer; a guest has none. */
		creditCards?: CreditCards;
	}
}

interface FetchCardsOptions extends FetchOptions {
	/** Whether nobody asked for it: whoever shows the cards shows them anew. */
	silent?: boolean;
}

type FetchCallback = (error?: unknown, list?: CreditCards) => void;
type SaveCallback = (
	error?: unknown,
	record?: CreditCardsAdditionalData,
) => void;

/** Keeps the saved cards of the customer in step with the shop. */
export default class CreditCardsController {
	/** The boot step that makes the list. Cards are saved in the home country alone. */
	static initializeMiddleware: Middleware = ({ auth, pubsub }, next) => {
		const list = create("CreditCards");
		context.collections.creditCards = list;
		const fetch = () => {
			if (currentCountryIsItaly()) CreditCardsController.fetch();
		};
		pubsub.on("creditcards:fastcheckout", () =>
			CreditCardsController.saveFastCheckout((error) => {
				if (error) pubsub.trigger("error", error);
			}),
		);
		list.on("change:favorite", (card: CreditCard) => {
			if (card.isFavorite())
				card.save(null, { validate: false, error: report });
		});
		list.on("remove", onRemove);
		pubsub.on("auth:login", fetch);
		pubsub.on("auth:logout", () => list.forget());
		if (auth.isLoggedIn()) fetch();
		next();
	};

	static fetch(
		options: FetchCardsOptions | FetchCallback = {},
		done: FetchCallback = () => {},
	): void {
		if (typeof options === "function") {
			CreditCardsController.fetch({}, options);
			return;
		}
		const { collections, pubsub } = context;
		const list = collections.creditCards;
		const end = Performance.measure("fetch credit cards");
		list?.fetch({
			...options,
			success: () => {
				end();
				if (options.silent) pubsub.trigger("creditcards:silentupdate");
				done(null, list);
			},
			error: (_list, failure) => {
				end();
				done(failure);
			},
		});
	}

	static saveFastCheckout(done: SaveCallback = () => {}): void {
		const { creditCards } = context.collections;
		if (!creditCards) {
			done(new Error("CreditCards collection non trovata"));
			return;
		}
		creditCards.getAdditionalData().save(null, {
			customAction: "fastcheckout",
			success: (record: CreditCardsAdditionalData) => done(null, record),
			error: (_record: unknown, failure: unknown) => done(failure),
		});
	}
}

/** What the customer takes from the list, the shop forgets; what a refresh lacks, it has forgotten. */
function onRemove(
	card: CreditCard,
	list: CreditCards,
	{ merge: isRefresh }: { merge?: boolean },
): void {
	if (isRefresh) return;
	const [first] = list.models;
	if (card.isFavorite() && first) list.setFavorite(String(first.id));
	card.destroy({ error: report });
}

/** An answer without a body is a failure to the HTTP library, and none to the shop. */
function report(_card: unknown, failure: JQuery.jqXHR): void {
	const isDone = failure.status === 200 && !failure.responseText;
	if (!isDone) context.pubsub.trigger("error", failure);
}
