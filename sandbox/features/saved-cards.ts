/*
 * Lists, adds, changes and deletes the cards in the customer's own record. The handlers work
 * directly on the `creditCards` array of the customer, so a change lasts without a separate step
 * to save it. At most one card is the favourite, which the list returns apart from the others.
 */
import { randomInt } from "node:crypto";
import type { CreditCard, Customer } from "../customers/Customer";
import { ownRecordsOf } from "../customers/ownRecords";
import { checkForm, refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

const INVALID = {
	en: "There is a mistake in this card number",
	it: "C'è un errore nel numero della carta",
	es: "Hay un error en el número de la tarjeta",
};

const UNKNOWN = {
	en: "This card is no longer saved",
	it: "Questa carta non è più salvata",
	es: "Esta tarjeta ya no está guardada",
};

/** The credit cards that customers save for their next orders. */
export default function savedCards(sandbox: Sandbox): void {
	const own = ownRecordsOf(sandbox);

	// `isFastCheckout` has three states. While it is `null`, the customer hasn't chosen, and the
	// field is left out.
	own("GET /creditcard", ({ creditCards, isFastCheckout }) => ({
		defaultCard: creditCards.find(({ favorite }) => favorite),
		cards: creditCards.filter(({ favorite }) => !favorite),
		...(isFastCheckout !== null && { userFastCheckout: isFastCheckout }),
	}));

	own("POST /creditcard", ({ creditCards }, call) => {
		checkForm(call, {
			cardNumber: !isCardNumber(call.body.cardNumber) && INVALID,
		});
		// The first card of an empty list becomes the favourite.
		creditCards.push(cardFrom(call.body, creditCards.length === 0));
	});

	own("PATCH /creditcard/:card", ({ creditCards }, call, { card }) => {
		// Looks the card up before anything changes, so an unknown card leaves the favourite as it
		// was.
		const favorite = findCard(creditCards, call, card);
		for (const other of creditCards) other.favorite = other === favorite;
	});

	own("PATCH /creditcard/fastcheckout", (customer, { body }) => {
		// Any value other than a boolean sets the choice back to open.
		customer.isFastCheckout =
			typeof body.fastCheckout === "boolean" ? body.fastCheckout : null;
	});

	own("DELETE /creditcard/:card", (customer, call, { card }) => {
		const { creditCards } = customer;
		// `findCard` throws for an unknown card. An index of -1 would make `splice` remove the
		// last card instead.
		creditCards.splice(
			creditCards.indexOf(findCard(creditCards, call, card)),
			1,
		);
	});
}

/** Stores only the last four digits of the number, and never the security code. */
function cardFrom(body: Call["body"], favorite: boolean): CreditCard {
	const text = (name: string) => String(body[name] ?? "");
	// A month "7" is stored as "07", and a field that wasn't sent becomes an empty text.
	return {
		cardPk: `87964${randomInt(1e7, 1e8)}`,
		favorite,
		nameOnCard: text("nameOnCard"),
		surnameOnCard: text("surnameOnCard"),
		cardNumber: `************${text("cardNumber").slice(-4)}`,
		expiryMonth: text("expiryMonth").padStart(2, "0"),
		expiryYear: text("expiryYear"),
		cardTypeCode: text("cardTypeCode"),
	};
}

/** Checks the last digit: with every second digit from the right doubled, the sum must end in 0. */
function isCardNumber(number: unknown): boolean {
	const digits = [...String(number ?? "")].reverse().map(Number);
	const sum = digits.reduce((sum, digit, index) => {
		// After the reversal, index 0 is the last digit, which isn't doubled. A doubled 7 gives 14
		// and counts as 14 - 9 = 5, the sum of its digits.
		const weighed = index % 2 ? digit * 2 : digit;
		return sum + (weighed > 9 ? weighed - 9 : weighed);
	}, 0);
	// A letter turns the sum into `NaN`, which fails the comparison. The minimum length also
	// refuses an empty number, whose sum of 0 would pass.
	return digits.length >= 12 && sum % 10 === 0;
}

function findCard(
	creditCards: Customer["creditCards"],
	call: Call,
	cardPk: string,
): CreditCard {
	const card = creditCards.find((card) => card.cardPk === cardPk);
	if (card) return card;
	throw refusal(call, 404, {
		type: "CreditCardError",
		reason: "notFound",
		subject: "cardPk",
		message: UNKNOWN,
	});
}
