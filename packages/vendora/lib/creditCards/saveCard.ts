import context from "ambientbox";
import type { Failure } from "../core/requests/failures";
import type CreditCard from "./CreditCard";
import CreditCardsController from "./CreditCardsController";

const LAST_DIGITS = 4;

/** Saves a new card once: when the answer gets lost, the shop's list tells whether it arrived. */
export function saveCard(
	card: CreditCard,
	done: (error?: unknown) => void,
): void {
	const { creditCards } = context.collections;
	const known = creditCards?.pluck("cardPk") ?? [];
	const isSaved = () =>
		creditCards?.some(
			(other) => !known.includes(other.id) && isSame(other, card),
		);
	card.save(null, {
		success: () => done(),
		error: (_card: unknown, failure: Failure) => {
			const { status = 0 } = failure;
			const isRefused = status >= 400 && status < 500;
			if (isRefused) done(failure);
			else CreditCardsController.fetch(() => done(isSaved() ? null : failure));
		},
	});
}

function isSame(saved: CreditCard, card: CreditCard): boolean {
	const digits = card.get("cardNumber")?.slice(-LAST_DIGITS) ?? "";
	return saved.get("cardNumber")?.endsWith(digits) === true;
}
