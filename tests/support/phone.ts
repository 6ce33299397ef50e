import type { BrowserContextOptions } from "playwright";

export const phone: BrowserContextOptions = {
	viewport: { width: 390, height: 844 },
	hasTouch: true,
	isMobile: true,
};

/** What the app explains about stores until somebody has closed it five times. */
const tipsInStores = [
	"scan-out-of-store",
	"scanner-page-in-store",
	"storepicking-id",
	"storpicking-monitor-widget",
	"wishlist-in-store",
];

/** What the app keeps on the phone of a customer who has been there before. */
export const returning = {
	...Object.fromEntries(
		tipsInStores.map((tip) => [`tooltip:${tip}:counter-view`, "n|5"]),
	),
	"countrylanguage:initialized": "b|true",
	"app:started": "b|true",
	countryCode: "s|it",
	language: "s|it",
};
