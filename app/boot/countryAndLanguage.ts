import context from "ambientbox";
import { debounceTrailing } from "paneworks";
import type { Middleware } from "routeworks";
import { CountrySettingsController, utils } from "vendora";
import { loadTexts } from "../localizations/loadTexts";

const RESTART_WAIT_MS = 100;

/** Changes country and language, and restarts the app, when any page asks for it. */
export const followCountryAndLanguage: Middleware = ({ pubsub }, next) => {
	pubsub.on("app:restart", debounceTrailing(restart, RESTART_WAIT_MS));
	pubsub.on("change:country", changeCountry);
	pubsub.on("change:language", changeLanguage);
	next();
};

/** Restarts at the tab in front: the address may still be that of a page that has been closed. */
function restart(): void {
	const { page, tabs } = context;
	const tab = tabs?.getActiveTabName();
	if (tab) page.navigate(tab, { replace: true });
	utils.restartApp();
}

/** Signs the customer out, because an account belongs to the shop of one country. */
function changeCountry(country: string, restart = true): void {
	if (country === utils.getCountryCode()) return;
	utils.setCountryCode(country);
	context.models.settings?.save({ countryCode: country });
	if (context.auth?.isLoggedIn()) context.auth.logout();
	context.pubsub.trigger("change:language", undefined, restart);
}

/** Without a language, takes the first one that the shop offers in the country. */
function changeLanguage(language?: string, restart = true): void {
	if (language) {
		applyLanguage(language, restart);
		return;
	}
	const country = utils.getCountryCode() ?? env.ITALIAN_COUNTRY_CODE;
	const own = utils.getWhitelistedLanguage("", country);
	if (!restart) {
		applyLanguage(own, false);
		return;
	}
	CountrySettingsController.fetchCountrySettingsAndWait(
		country,
		(error, countrySettings) => {
			if (country !== utils.getCountryCode()) return;
			if (error || !countrySettings) {
				context.pubsub.trigger("error", error);
				return;
			}
			const options = { whitelist: true, countrySettings };
			const [offered] = utils.getLanguagesArray(options);
			applyLanguage(offered?.value ?? own, true);
		},
	);
}

/** Restarts the app only if it runs with another country or language. */
function applyLanguage(language: string, restart: boolean): void {
	const { countrySettings, models, pubsub } = context;
	const isNew = language !== utils.getLanguage();
	if (isNew) {
		utils.setLanguage(language);
		models.settings?.save({ language });
	}
	const runsIn = countrySettings?.params.countryCode;
	const isElsewhere = Boolean(runsIn) && runsIn !== utils.getCountryCode();
	if (restart && (isNew || isElsewhere)) pubsub.trigger("app:restart");
}

/** Replaces a stored language that the shop doesn't offer in the country, before any text shows. */
export const checkLanguage: Middleware = ({ pubsub }, next) => {
	const country = utils.getCountryCode();
	const language = utils.getLanguage();
	if (country && !utils.isWhitelistLanguage(language, country)) {
		pubsub.trigger("change:language", undefined, false);
	}
	next();
};

/** Loads the texts of the current language, which every screen needs. */
export const readTexts: Middleware = (_context, next) => {
	loadTexts(utils.getLanguage()).then(() => {
		utils.labelReducedPrices();
		next();
	}, next);
};

/** Saves country and language in the device's settings, which come later in the start. */
export const keepCountryAndLanguage: Middleware = ({ models }, next) => {
	const countryCode = utils.getCountryCode();
	models.settings.save({ countryCode, language: utils.getLanguage() });
	next();
};
