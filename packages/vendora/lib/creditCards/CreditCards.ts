import context from "ambientbox";
import { create } from "classbin";
import CoreCollection from "../core/records/CoreCollection";
import { readRecords } from "../core/records/readRecords";
import { readTexts } from "../core/records/readTexts";
import { trackRemovals } from "../core/records/trackRemovals";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import CreditCard, { type CreditCardAttributes } from "./CreditCard";
import type CreditCardsAdditionalData from "./CreditCardsAdditionalData";

interface Answer {
	defaultCard?: CreditCardAttributes;
	/** All cards but the default one. */
	cards?: CreditCardAttributes[];
	userFastCheckout?: unknown;
}

/** The customer's saved cards. The favourite comes first. */
export default class CreditCards extends CoreCollection<CreditCard> {
	declare additionalData: CreditCardsAdditionalData;
	/** The ids of removed cards. */
	declare removed: Set<string>;

	override get model() {
		return CreditCard;
	}

	override url(): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/creditcard`;
	}

	/** When the choice about fast checkout comes from the shop, it isn't sent back to the shop. */
	override onInit(): void {
		if (this.additionalData) return;
		this.removed = trackRemovals(this);
		this.additionalData = create("CreditCardsAdditionalData");
		this.additionalData.on(
			"change:fastCheckout",
			(_record, isWanted, { parse: isAnswer }) => {
				if (!isAnswer)
					context.pubsub.trigger("creditcards:fastcheckout", isWanted ?? null);
			},
		);
	}

	override parse(answer: Answer | null, options?: unknown): unknown {
		super.parse(answer, options);
		if (!answer) return null;
		const { defaultCard, cards, userFastCheckout } = answer;
		const isChosen = typeof userFastCheckout === "boolean";
		this.setFastCheckout(isChosen ? userFastCheckout : null, { parse: true });
		const read = readRecords<CreditCardAttributes>;
		return [
			...read([defaultCard]).map((card) => ({ ...card, favorite: true })),
			...read(cards).map((card) => ({ favorite: false, ...card })),
		]
			.map(readTexts)
			.filter(({ cardPk }) => !this.removed.has(String(cardPk)));
	}

	getFavorite(): CreditCard | undefined {
		return this.find((card) => card.isFavorite());
	}

	/**
	 * The old favourite must change first: when the new one changes, the card that is the favourite
	 * at that moment is saved.
	 */
	setFavorite(cardPk: string): void {
		const former = this.getFavorite();
		if (former?.id === cardPk) return;
		former?.set("favorite", false);
		this.get(cardPk)?.set("favorite", true);
	}

	getAdditionalData(): CreditCardsAdditionalData {
		return this.additionalData;
	}

	setFastCheckout(isWanted: boolean | null, options?: object): void {
		this.additionalData.set("fastCheckout", isWanted, options);
	}

	getFastCheckout(): boolean | null {
		return this.additionalData.get("fastCheckout") ?? null;
	}

	/** Empties the list for the next customer, and saves nothing. */
	forget(): void {
		this.additionalData.set("fastCheckout", null, { silent: true });
		this.fetched = false;
		this.reset();
	}
}
