/** A gift card that was sold. Amounts are in cents. */
export interface GiftCard {
	code: string;
	amount: number;
	amountLeft: number;
	issued: Date;
	expires: Date;
}

const ONE_DAY_MS = 24 * 3600 * 1000;

/** The gift cards that were sold, and what is left on them. */
export class GiftCards {
	#cards = [
		giftCard("6034512098760050", 5000),
		giftCard("6034512098760250", 25000, 18050),
		giftCard("6034512098760000", 10000, 0),
	];

	/** Ignores spaces, because the code is printed in groups of four digits. */
	find(code: string): GiftCard | undefined {
		const digits = code.replace(/\s/g, "");
		return this.#cards.find((card) => card.code === digits);
	}
}

function giftCard(code: string, amount: number, amountLeft = amount): GiftCard {
	const issued = new Date(Date.now() - 40 * ONE_DAY_MS);
	const expires = new Date(issued.getTime() + 730 * ONE_DAY_MS);
	return { code, amount, amountLeft, issued, expires };
}
