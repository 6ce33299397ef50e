import { l } from "./localizations";

/** The words that the style of prices has for those who can't see which one is struck. */
export function nameStruckPrices(): void {
	const { style } = document.documentElement;
	const before = l("PRODUCTS->STRUCK_PRICE_BEFORE");
	const now = l("PRODUCTS->STRUCK_PRICE_NOW");
	style.setProperty("--before", JSON.stringify(`${before} `));
	style.setProperty("--now", JSON.stringify(` ${now} `));
}
