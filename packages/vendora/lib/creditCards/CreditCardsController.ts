import context from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import { currentCountryIsItaly } from "../core/country/countries";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import Performance from "../core/performance/Performance";
import type { FetchOptions } from "../core/records/CoreCollection";
import { isCalledOff } from "../core/requests/failures";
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
	/** Raises "creditcards:silentupdate" after the answer: open pages show the cards anew. */
	silent?: boolean;
	/** False keeps a favourite or a choice that changes with the answer from being saved at the shop. */
	saveBack?: boolean;
}

interface OpenOptions {
	state?: State | null;
	animated?: boolean;
	/** Whether the page opens from the account, where cards can be removed. */
	userMenu?: boolean;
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
		pubsub.on("creditcards:fastcheckout", (isWanted) =>
			CreditCardsController.saveFastCheckout((error) => {
				const isTaken = () => list.getFastCheckout() === isWanted;
				if (error) askShop(error, isTaken);
			}),
		);
		list.on("change:favorite", onChangeFavorite);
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
			const page = create("CreditCardsPage", { ...options, collection });
			const { state } = options;
			state?.get("viewstack")?.pushView(page, { animated: true });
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

/** Saves the new favourite at the shop. */
function onChangeFavorite(
	card: CreditCard,
	isFavorite: boolean,
	{ saveBack }: FetchCardsOptions,
): void {
	if (!isFavorite || saveBack === false) return;
	card.save(null, {
		validate: false,
		error: (_card: unknown, failure: JQuery.jqXHR) => {
			// The HTTP library calls an answer without a body a failure.
			const isDone = failure.status === 200 && !failure.responseText;
			if (!isDone) askShop(failure, () => card.isFavorite());
		},
	});
}

/** When the customer removes the favourite, the first card that is left takes its place. */
function onRemove(
	card: CreditCard,
	list: CreditCards,
	{ merge: isRefresh }: { merge?: boolean },
): void {
	const [first] = list.models;
	if (!isRefresh && card.isFavorite() && first)
		list.setFavorite(String(first.id));
}

/**
 * After a failed save the shop may have taken the choice all the same. The cards are read
 * again, and the customer hears of the failure only if the choice isn't there.
 */
function askShop(failure: unknown, isTaken: () => boolean): void {
	if (isCalledOff(failure)) return;
	CreditCardsController.fetch({ saveBack: false }, (error) => {
		if (error || !isTaken()) context.pubsub.trigger("error", failure);
	});
}
