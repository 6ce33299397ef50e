import type { BrowserContextOptions } from "playwright";

export const phone: BrowserContextOptions = {
	viewport: { width: 390, height: 844 },
	hasTouch: true,
	isMobile: true,
};

/** The app shows these tips until the customer has closed them five times. */
const tipsInStores = [
	"scan-out-of-store",
	"scanner-page-in-store",
	"storepicking-id",
	"storpicking-monitor-widget",
	"wishlist-in-store",
];

/** The stored records of a customer who has used the app before. */
export const returning = {
	...Object.fromEntries(
		tipsInStores.map((tip) => [`tooltip:${tip}:counter-view`, "n|5"]),
	),
	"countrylanguage:initialized": "b|true",
	"app:started": "b|true",
	countryCode: "s|it",
	language: "s|it",
};
