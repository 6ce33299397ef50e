/** The rule for the value of a setting. */
interface Form<T> {
	/** Describes a right value, for the error message. */
	wanted: string;
	accepts(value: unknown): value is T;
}

/** An address. "${origin}" is replaced by the origin from which the app was opened. */
const ORIGIN = String.raw`(?:https:\/\/[^/\s]+|\$\{origin\})`;

function text(wanted: string, pattern: RegExp): Form<string> {
	return {
		wanted,
		accepts: (value): value is string =>
			typeof value === "string" && pattern.test(value),
	};
}

function address(path = ""): Form<string> {
	const pattern = new RegExp(String.raw`^${ORIGIN}(?:\/\S*)?${path}$`);
	return text(`an HTTPS address${path && ` ending in ${path}`}`, pattern);
}

function addresses(count: number): Form<string[]> {
	const one = address();
	return {
		wanted: `a list of ${count} HTTPS addresses`,
		accepts: (value): value is string[] =>
			Array.isArray(value) &&
			value.length === count &&
			value.every(one.accepts),
	};
}

const hexadecimal = text(
	"32 lower-case hexadecimal characters",
	/^[\da-f]{32}$/,
);
const secret = text("32 hexadecimal characters", /^[\da-fA-F]{32}$/);
const domain = text("a domain", /^[a-z\d-]+(\.[a-z\d-]+)+(:\d+)?$/);
const project = text("lower-case words joined by -", /^[a-z\d]+(-[a-z\d]+)*$/);
const apiKey = text("39 letters, digits, - and _", /^[\w-]{39}$/);
const countryAddress = text(
	"an HTTPS address with ${country} in its host",
	/^https:\/\/[^/]*\$\{country\}[^/]*/,
);
const gateway = address("/e-api-b2c-mobile-app/api/v1.1");
const silentPay = address("/silent/pay");

/**
 * The settings that every deployment must have. The value whose name ends in "_UAT" is used when
 * the app is switched to the test environment.
 */
export const required = {
	author: text("a name", /\S/),
	API_URL: gateway,
	API_URL_UAT: gateway,
	MULE_CLIENT_ID: hexadecimal,
	MULE_CLIENT_ID_UAT: hexadecimal,
	MULE_CLIENT_SECRET: secret,
	MULE_CLIENT_SECRET_UAT: secret,
	WEB_SITE_URL: address(),
	WEB_SITE_URL_UAT: address(),
	WEB_SITE_URL_COUNTRY: countryAddress,
	WEB_SITE_URL_COUNTRY_UAT: countryAddress,
	DOMAIN_SITE: domain,
	DOMAIN_SITE_UAT: domain,
	STATIC_URLS: addresses(3),
	STATIC_URLS_UAT: addresses(1),
	FIREBASE_API_KEY: apiKey,
	FIREBASE_API_KEY_UAT: apiKey,
	FIREBASE_PROJECT_ID: project,
	FIREBASE_PROJECT_ID_UAT: project,
	FIREBASE_DATABASE: project,
	FIREBASE_DATABASE_UAT: project,
	ALGOLIA_APPLICATION_ID: text(
		"10 upper-case letters and digits",
		/^[A-Z\d]{10}$/,
	),
	ALGOLIA_APPLICATION_ID_UAT: text("17 characters", /^\S{17}$/),
	ALGOLIA_API_KEY: hexadecimal,
	ALGOLIA_API_KEY_UAT: hexadecimal,
	CYBERSOURCE_URL_SILENT_PAY: silentPay,
	CYBERSOURCE_URL_SILENT_PAY_UAT: silentPay,
	BRAINTREE_AUTH_TOKEN: text(
		"a word, 8 and 16 lower-case letters and digits, joined by _",
		/^[a-z]+_[a-z\d]{8}_[a-z\d]{16}$/,
	),
	ONE_SIGNAL_APP_KEY: text(
		"a UUID",
		/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i,
	),
	BRIGHTCOVE_ACCOUNT_ID: text("13 digits", /^\d{13}$/),
	BRIGHTCOVE_POLICY_KEY: text("144 letters, digits, - and _", /^[\w-]{144}$/),
	APP_STORE_ID: text("10 digits", /^\d{10}$/),
	GOOGLE_PLAY_URL: address(),
	/** The group's job site, and the site of the company that sells to other countries than Italy. */
	JOB_SITE_URL: address(),
	CROSS_BORDER_SITE_URL: address(),
	WHATSAPP_QZ_IT: text("12 digits", /^\d{12}$/),
	WHATSAPP_QZ_IT_UAT: text("13 digits", /^\d{13}$/),
	ENABLE_UAT: text("10 printable characters", /^[ -~]{10}$/),
};

/**
 * Settings that a deployment can leave out. The hosts of the live database and of the search
 * are needed only where they aren't those of the services themselves.
 */
export const optional = {
	FIREBASE_DATABASE_URL: address(),
	FIREBASE_DATABASE_URL_UAT: address(),
	FIREBASE_AUTH_URL: address(),
	FIREBASE_AUTH_URL_UAT: address(),
	ALGOLIA_URL: address(),
	ALGOLIA_URL_UAT: address(),
	/** The host of the wallet's scripts, if it isn't that of their makers. */
	BRAINTREE_SDK_URL: address(),
	/** The service that replaces a phone's plugins in a browser. */
	PLUGINS_URL: address(),
};

type Values<Forms> = {
	[Key in keyof Forms]: Forms[Key] extends Form<infer T> ? T : never;
};

export type Deployment = Values<typeof required> &
	Partial<Values<typeof optional>>;
