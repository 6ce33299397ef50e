import { cartRequestsOf } from "../carts/cartRequests";
import { Writer } from "../carts/Writer";
import { ownerOf } from "../customers/ownRecords";
import { refusal } from "../customers/refuse";
import { writeTime } from "../customers/times";
import { USER } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

const UNKNOWN = {
	en: "We don't know this gift card. Check its code for typing errors",
	it: "Non conosciamo questa gift card. Controlla di aver scritto bene il codice",
	es: "No conocemos esta tarjeta regalo. Comprueba que el código esté bien escrito",
};

/** What is left on gift cards, for anybody who has the code. */
export default function giftCards(sandbox: Sandbox): void {
	sandbox.gateway.on(
		`GET ${USER}/giftcards/:code`,
		(call, { code, country, user }) => {
			ownerOf(sandbox, call, user);
			const card = sandbox.giftCards.find(code);
			if (!card)
				throw refusal(call, 404, {
					type: "GiftCardError",
					reason: "notFound",
					subject: "code",
					message: UNKNOWN,
				});
			const write = new Writer(country.toLowerCase(), call);
			return {
				code: card.code,
				amount: write.money(card.amount),
				amountLeft: write.money(card.amountLeft),
				issueDate: writeTime(card.issued),
				expireDate: writeTime(card.expires),
			};
		},
	);

	cartRequestsOf(sandbox)("DELETE /giftcards/:code", (cart, _, { code }) => {
		cart.giftCards = cart.giftCards.filter((other) => other !== code);
	});
}
