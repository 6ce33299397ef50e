/*
 * Answers what a gift card holds and removes gift cards from a cart. Both routes work from the
 * card's code: the first looks the card up and writes its sums for the country of the request, the
 * second only edits the cart's list of codes.
 */
import { cartRequestsOf } from "../carts/cartRequests";
import { findGiftCard } from "../carts/findGiftCard";
import { Writer } from "../carts/Writer";
import { ownerOf } from "../customers/ownRecords";
import { writeDay, writeTime } from "../customers/times";
import { USER } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

/** Shows how much is left on a gift card, to everybody who has its code. */
export default function giftCards(sandbox: Sandbox): void {
	sandbox.gateway.on(
		`GET ${USER}/giftcards/:code`,
		(call, { code, country, user }) => {
			ownerOf(sandbox, call, user);
			const card = findGiftCard(sandbox, call, code);
			const write = new Writer(country.toLowerCase(), call);
			return {
				code: card.code,
				amount: write.money(card.amount),
				amountLeft: write.money(card.amountLeft),
				issueDate: writeTime(card.issued),
				expireDate: writeDay(card.expires),
			};
		},
	);

	cartRequestsOf(sandbox)("DELETE /giftcards/:code", (cart, _, { code }) => {
		// A code that isn't in the cart leaves the list as it was, without an error.
		cart.giftCards = cart.giftCards.filter((other) => other !== code);
	});
}
