import { whenFetched } from "../core/records/whenFetched";
import { type Failure, isRefused, NO_CONTENT } from "../core/requests/failures";
import { hasArrived } from "../core/requests/hasArrived";
import { answerOf, request } from "../core/requests/promises";
import { type default as FidelityCard, SEARCH } from "./FidelityCard";

/** Finds out whether the customer has a card, and reads all that the shop knows of it. */
export async function loadCard(card: FidelityCard): Promise<void> {
	await answerOf((done) => whenFetched(card, done));
	if (!card.isNew()) {
		try {
			return await readCard(card);
		} catch (failure) {
			if (!isRefused(failure as Failure, [404])) throw failure;
			// The card was replaced on another device.
		}
	}
	await findCard(card);
	if (!card.isNew()) await readCard(card);
}

/**
 * Gives the customer a card, or a new one in place of a lost one. The card is read if the answer
 * lacks its number. It is also read after a failure: if it has another number, the shop has made
 * the new card all the same.
 */
export async function changeCard(
	card: FidelityCard,
	customAction: "new" | "renew",
): Promise<void> {
	const { id } = card;
	try {
		await request((handlers) =>
			card.save({}, { customAction, validate: false, ...handlers }),
		);
		if (card.isNew() || card.id === id)
			await hasArrived(NO_CONTENT, () => hasAnother(card, id));
	} catch (failure) {
		if (!(await hasArrived(failure, () => hasAnother(card, id)))) throw failure;
	}
}

/** Looks for the card by its holder, also when a number is known. */
async function findCard(card: FidelityCard): Promise<void> {
	const url = card.composeUrl(SEARCH);
	const network = "checkPk";
	const answer = await request<{
		code?: string | null;
		fidelityCardNumber?: string | null;
	}>((handlers) => card.fetch({ network, url, ...handlers }));
	if (!answer?.code && !answer?.fidelityCardNumber) card.set({ code: "-" });
}

async function readCard(card: FidelityCard): Promise<void> {
	const network = "fidelityCard";
	await request((handlers) => card.fetch({ network, ...handlers }));
}

async function hasAnother(card: FidelityCard, id: unknown): Promise<boolean> {
	try {
		await findCard(card);
		if (card.isNew() || card.id === id) return false;
		await readCard(card);
	} catch {
		// The number of the new card is enough. Its points are read later.
	}
	return !card.isNew() && card.id !== id;
}
