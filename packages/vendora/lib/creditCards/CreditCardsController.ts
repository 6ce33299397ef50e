import context from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import { currentCountryIsItaly } from "../core/country/countries";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import Performance from "../core/performance/Performance";
import type { FetchOptions } from "../core/records/CoreCollection";
import { isCancelled } from "../core/requests/failures";
import type CreditCard from "./CreditCard";
import type CreditCards from "./CreditCards";
import type CreditCardsAdditionalData from "./CreditCardsAdditionalData";
import { saveInTurn } from "./saveInTurn";

declare module "ambientbox" {
	interface Collections {
		/** The saved cards of the customer; a guest has none. */
		creditCards?: CreditCards;
	}
}

interface FetchCardsOptions extends FetchOptions {
	/** Raises "creditcards:silentupdate" after the answer: open pages show the cards again. */
	silent?: boolean;
}

interface OpenOptions {
	state?: State;
	animated?: boolean;
	/** Whether the page opens from the account, where cards can be removed. */
	userMenu?: boolean;
}

type FetchCallback = (error?: unknown, list?: CreditCards) => void;
type SaveCallback = (
	error?: unknown,
	record?: CreditCardsAdditionalData,
) => void;

/** Keeps the saved cards of the customer as the shop has them. */
export default class CreditCardsController {
	/** The boot step that makes the list. Cards are saved in the home country alone. */
	static initializeMiddleware: Middleware = ({ auth, pubsub }, next) => {
		const list = create("CreditCards");
		context.collections.creditCards = list;
		const fetch = () => {
			if (currentCountryIsItaly()) CreditCardsController.fetch();
		};
		const { saveFastCheckout } = CreditCardsController;
		const saveChoice = saveInTurn(
			() => list.getFastCheckout(),
			saveFastCheckout,
			askShop,
		);
		const saveCard = saveInTurn(
			() => list.getFavorite()?.id,
			(done) => saveFavorite(list.getFavorite(), done),
			askShop,
		);
		pubsub.on("creditcards:fastcheckout", saveChoice);
		list.on("change:favorite", (_card, isFavorite, { parse: isAnswer }) => {
			if (isFavorite && !isAnswer) saveCard();
		});
		list.on("remove", onRemove);
		pubsub.on("auth:login", fetch);
		pubsub.on("auth:logout", () => list.forget());
		if (auth.isLoggedIn()) fetch();
		next();
	};

	static fetch(...args: Optional<FetchCardsOptions, FetchCallback>): void {
		const [options = {}, done] = readOptional(args);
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

	/** Reads the cards from the shop, and then opens the page. */
	static openCreditCardsPage(
		options: OpenOptions,
		done: (error?: unknown) => void = () => {},
	): void {
		CreditCardsController.fetch((error, collection) => {
			if (error || !collection) {
				context.pubsub.trigger("error", error);
				done(error);
				return;
			}
			create("CreditCardsPage", { ...options, collection }).open();
			done();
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

/** Saves the favourite card at the shop. */
function saveFavorite(
	card: CreditCard | undefined,
	done: (failure?: unknown) => void,
): void {
	card?.save(null, {
		validate: false,
		success: () => done(),
		error: (_card: unknown, failure: unknown) => done(failure),
	});
	if (!card) done();
}

/** When the customer removes the favourite, the first card that is left takes its place. */
function onRemove(
	card: CreditCard,
	list: CreditCards,
	{ parse: isAnswer }: { parse?: boolean },
): void {
	const [first] = list.models;
	if (!isAnswer && card.isFavorite() && first)
		list.setFavorite(String(first.id));
}

/**
 * The shop may have taken the choice although the save failed. The cards are read again, and the
 * customer sees an error only if the shop doesn't have the choice.
 */
function askShop(failure: unknown, isSaved: () => boolean): void {
	if (isCancelled(failure)) return;
	CreditCardsController.fetch((error) => {
		if (error || !isSaved()) context.pubsub.trigger("error", failure);
	});
}
