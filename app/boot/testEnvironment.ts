import type { Configuration } from "../configuration";

/** The settings that have another value for the test environment, under their name and "_UAT". */
const SWITCHED_KEYS = [
	...["API_URL", "MULE_CLIENT_ID", "MULE_CLIENT_SECRET"],
	...["WEB_SITE_URL", "STATIC_URLS", "DOMAIN_SITE", "WEB_SITE_URL_COUNTRY"],
	...["FIREBASE_API_KEY", "FIREBASE_PROJECT_ID", "FIREBASE_DATABASE"],
	...["FIREBASE_DATABASE_URL", "FIREBASE_AUTH_URL", "ALGOLIA_URL"],
	...["CYBERSOURCE_URL_SILENT_PAY", "WHATSAPP_QZ_IT"],
	...["ALGOLIA_APPLICATION_ID", "ALGOLIA_API_KEY", "ALGOLIA_RELEVANCE_INDEX"],
	...["ALGOLIA_PRICE_ASC_INDEX", "ALGOLIA_PRICE_DESC_INDEX"],
	...["ALGOLIA_ANALYTICS_TAGS_DEFAULTS", "ALGOLIA_RULE_CONTEXTS_DEFAULTS"],
	...["MC_APP_ID", "MC_APP_ACCESS_TOKEN", "MC_TENANT_SPECIFIC_ENDPOINT"],
	...["MC_ANALYTICS", "MC_DELAY_REGISTRATION_UNTIL_CONTACT_KEY_IS_SET"],
	"MC_LOCATION_ENABLED",
];

/**
 * Replaces the settings with those of the test environment, and marks the page. A setting
 * without another value is removed, so that no live address stays in use.
 */
export function switchToTestEnvironment(): void {
	const settings = env as Configuration & Record<string, unknown>;
	const values = SWITCHED_KEYS.map((key) => [key, settings[`${key}_UAT`]]);
	Object.assign(env, Object.fromEntries(values));
	document.documentElement.classList.add("uat-active");
}
