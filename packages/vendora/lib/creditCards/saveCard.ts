import context from "ambientbox";
import { hasArrived } from "../core/requests/hasArrived";
import { answerOf } from "../core/requests/promises";
import { sendCovered } from "../core/requests/sendCovered";
import type CreditCard from "./CreditCard";
import CreditCardsController from "./CreditCardsController";

const LAST_DIGITS = 4;

/**
 * Saves a new card once, and reads the list of cards again. After a failure that list tells
 * whether the card has arrived at the shop all the same.
 */
export function saveCard(
	card: CreditCard,
	done: (error?: unknown) => void,
): void {
	const { creditCards } = context.collections;
	const known = creditCards?.pluck("cardPk") ?? [];
	const digits = card.get("cardNumber")?.slice(-LAST_DIGITS) ?? "";
	const findSaved = () =>
		creditCards?.filter(
			(other) =>
				!known.includes(other.id) &&
				other.get("cardNumber")?.endsWith(digits) === true,
		) ?? [];
	/** When a request arrives twice, the shop saves the card twice. This removes the second one. */
	const removeTwins = () => {
		for (const twin of findSaved().slice(1)) twin.destroy({ wait: true });
	};
	card.save(null, {
		success: () => {
			done();
			sendCovered(
				(_handlers, read) => CreditCardsController.fetch(read),
				removeTwins,
			);
		},
		error: async (_card: unknown, failure: unknown) => {
			const isSaved = await hasArrived(failure, async () => {
				await answerOf((read) => CreditCardsController.fetch(read));
				return findSaved().length > 0;
			});
			done(isSaved ? null : failure);
			removeTwins();
		},
	});
}
