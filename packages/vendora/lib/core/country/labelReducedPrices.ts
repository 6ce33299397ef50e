import { l } from "./localizations";

/** Sets the words that a screen reader says with a reduced price: "before … now …". */
export function labelReducedPrices(): void {
	const { style } = document.documentElement;
	const before = l("PRODUCTS->STRUCK_PRICE_BEFORE");
	const now = l("PRODUCTS->STRUCK_PRICE_NOW");
	style.setProperty("--before", JSON.stringify(`${before} `));
	style.setProperty("--now", JSON.stringify(` ${now} `));
}
