import type { Deployment } from "../config/forms";

/** The settings of the deployment, put in place by the build. */
declare const __DEPLOYMENT__: Deployment;

const builtIn = {
	env: "production",
	version: "1.5.14",
	description: "App B2C Calvory",

	BRAND_CODE: "QZ",
	BRAND_NAME: "Verdalia Orso",
	COUNTRY_WHITELIST: [
		...["it", "at", "be", "bg", "cy", "cz", "de", "dk", "ee", "es", "fi"],
		...["fr", "gr", "hr", "hu", "ie", "lt", "lu", "lv", "mt", "nl", "pl"],
		...["pt", "ro", "se", "si", "sk"],
	],
	LANGUAGE_WHITELIST_BY_COUNTRY: {
		default: ["en"],
		es: ["es"],
		it: ["it"],
	} as Record<string, string[]> & { default: string[] },
	ITALIAN_COUNTRY_CODE: "it",
	ITALIAN_LANGUAGE: "it",
	DEFAULT_CURRENCY_ISO: "EUR",
	CURVY_ENABLED: true,
	SHOPPING_ROUTE: "home",

	API_USER_ANONYMOUS: "anonymous",
	BASE_DELIVERY_METHOD: "UPS-Standard-QZ",
	CLICK_AND_COLLECT_METHOD: "Click-and-Collect-GLS-QZ",
	CLICK_AND_COLLECT_METHOD_ORDER_DETAIL: "CC-GLS",

	ALGOLIA_RELEVANCE_INDEX: "prod_qz_<countryCode>_<language>",
	ALGOLIA_RELEVANCE_INDEX_UAT: "uat_qz_<countryCode>_<language>",
	ALGOLIA_PRICE_ASC_INDEX: "prod_qz_<countryCode>_<language>_price-asc",
	ALGOLIA_PRICE_ASC_INDEX_UAT: "uat_qz_<countryCode>_<language>_price-asc",
	ALGOLIA_PRICE_DESC_INDEX: "prod_qz_<countryCode>_<language>_price-desc",
	ALGOLIA_PRICE_DESC_INDEX_UAT: "uat_qz_<countryCode>_<language>_price-desc",
	ALGOLIA_COUNTRY_CODE_TAG: "<countryCode>",
	ALGOLIA_LANGUAGE_TAG: "<language>",
	ALGOLIA_ANALYTICS_TAGS_DEFAULTS: ["app-b2c"],
	ALGOLIA_ANALYTICS_TAGS_DEFAULTS_UAT: ["app-b2c"],
	ALGOLIA_RULE_CONTEXTS_DEFAULTS: ["app-b2c"],
	ALGOLIA_RULE_CONTEXTS_DEFAULTS_UAT: ["app-b2c"],

	CYBERSOURCE_EXTERNAL_FILE: "card-payment.html",
	BRAINTREE_EXTERNAL_FILE: "wallet-payment.html",

	/** In metres around a store. */
	SP_DEFAULT_RADIUS: 100,
	GEOFENCE_SEND_ONE_PUSH_NOTIFICATION_PER_DAY: true,
	TAG_BARCODE_TYPE: "ITF",
	FONTS: [
		"qzicons",
		"Muli-Regular",
		"Muli-Bold",
		"Muli-Italic",
		"Muli-SemiBold",
	],
	/** In pixels. */
	SCROLL_PAN: 150,
};

export type Configuration = typeof builtIn &
	Deployment & {
		APP_ENV: string;
		/** Settings that parts of the app read and no deployment gives. */
		LISTVIEW_DELAY?: number;
		ORDER_DAYS_TIMEOUT?: number;
		GOOGLE_OAUTH2_WEB_CLIENT_ID?: string;
	};

declare global {
	/** The settings of the app, by key. */
	var env: Configuration;
}

/** Fills the configuration object. `origin` is the one from which the app was opened. */
export function fillConfiguration(origin = location.origin): Configuration {
	globalThis.env = {
		...builtIn,
		...placeAddresses(__DEPLOYMENT__, origin),
		APP_ENV: builtIn.env,
	};
	return globalThis.env;
}

/** Addresses on the app's own host are known only once it has been opened. */
function placeAddresses(deployment: Deployment, origin: string): Deployment {
	const text = JSON.stringify(deployment);
	return JSON.parse(text.replaceAll("${origin}", origin));
}
