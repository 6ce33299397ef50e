/*
 * Looks up a sold gift card for a call, and turns a failed search into a 404 refusal with a
 * message in three languages.
 */
import { refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";
import type { GiftCard } from "./GiftCards";

const UNKNOWN = {
	en: "We don't know this gift card. Check its code for typing errors",
	it: "Non conosciamo questa Carta Regalo. Controlla di aver scritto bene il codice",
	es: "No conocemos esta Tarjeta Regalo. Comprueba que el código esté bien escrito",
};

/** Throws an error for the customer when no gift card has this code. */
export function findGiftCard(
	{ giftCards }: Sandbox,
	call: Call,
	code: unknown,
): GiftCard {
	// `find` needs a string, so other types are converted, and null or undefined becomes an empty
	// one instead of a word.
	const card = giftCards.find(String(code ?? ""));
	if (card) return card;
	throw refusal(call, 404, {
		type: "GiftCardError",
		reason: "notFound",
		subject: "code",
		message: UNKNOWN,
	});
}
