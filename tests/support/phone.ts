import type { BrowserContextOptions } from "playwright";

export const phone: BrowserContextOptions = {
	viewport: { width: 390, height: 844 },
	hasTouch: true,
	isMobile: true,
};

/** What the app keeps on the phone of a customer who has been there before. */
export const returning = {
	"countrylanguage:initialized": "b|true",
	"app:started": "b|true",
	countryCode: "s|it",
	language: "s|it",
};
