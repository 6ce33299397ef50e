import { currencyOf, worth } from "../features/country-settings/money";
import type { Article } from "./Article";

/** The prices of an article in one country. The sales price is only valid during the sales. */
export interface Prices {
	currencyIso: string;
	basePrice: number;
	specialPrice?: number;
	salesPrice?: number;
}

export function pricesIn(country: string, article: Article): Prices {
	const { price, specialPrice, sale } = article;
	const currencyIso = currencyOf(country);
	const full = (euros: number) =>
		inShops(worth(euros, currencyIso), currencyIso);
	const basePrice = full(price);
	return {
		currencyIso,
		basePrice,
		...(specialPrice && { specialPrice: full(specialPrice) }),
		...(sale && { salesPrice: reduced(basePrice, sale) }),
	};
}

/** The price that a customer pays, in the sales or outside them. */
export function sellingPriceOf(
	{ basePrice, specialPrice, salesPrice }: Prices,
	isInSales: boolean,
): number {
	return (isInSales && salesPrice) || specialPrice || basePrice;
}

/** Prices end just below a round number, like those in euros: 596 becomes 599. */
function inShops(amount: number, currencyIso: string): number {
	if (currencyIso === "EUR") return amount;
	const step = 10 ** (Math.floor(Math.log10(amount)) - 1);
	return Math.round(amount / step) * step - step / 10;
}

function reduced(amount: number, percent: number): number {
	return Math.round(amount * (100 - percent)) / 100;
}
