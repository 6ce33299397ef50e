import context from "ambientbox";
import { debounceTrailing } from "paneworks";
import type { Middleware } from "routeworks";
import { CountrySettingsController, utils } from "vendora";
import { loadTexts } from "../localizations/loadTexts";

const RESTART_WAIT_MS = 100;

/** Follows what the customer chooses, wherever she does. */
export const followCountryAndLanguage: Middleware = ({ pubsub }, next) => {
	pubsub.on("app:restart", debounceTrailing(restart, RESTART_WAIT_MS));
	pubsub.on("change:country", changeCountry);
	pubsub.on("change:language", changeLanguage);
	next();
};

/** The address may still name a page that a link had opened, and that she has left since. */
function restart(): void {
	const { page, tabs } = context;
	const tab = tabs?.getActiveTabName();
	if (tab) page.navigate(tab, { replace: true });
	utils.restartApp();
}

/** A customer belongs to one country's shop: who changes it is signed out. */
function changeCountry(country: string, restart = true): void {
	if (country === utils.getCountryCode()) return;
	utils.setCountryCode(country);
	context.models.settings?.save({ countryCode: country });
	if (context.auth?.isLoggedIn()) context.auth.logout();
	context.pubsub.trigger("change:language", undefined, restart);
}

/** Without a language it becomes the one that the shop speaks in the country. */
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

/** The app starts anew only for what it can't change while it runs. */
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

/** A stored language that the shop doesn't speak in the country gives way, unseen. */
export const checkLanguage: Middleware = ({ pubsub }, next) => {
	const country = utils.getCountryCode();
	const language = utils.getLanguage();
	if (country && !utils.isWhitelistLanguage(language, country)) {
		pubsub.trigger("change:language", undefined, false);
	}
	next();
};

/** Every screen needs its texts; only those of one language are ever loaded. */
export const readTexts: Middleware = (_context, next) => {
	loadTexts(utils.getLanguage()).then(() => {
		utils.nameStruckPrices();
		next();
	}, next);
};

/** What was found out before the device's record was there goes into it now. */
export const keepCountryAndLanguage: Middleware = ({ models }, next) => {
	const countryCode = utils.getCountryCode();
	models.settings.save({ countryCode, language: utils.getLanguage() });
	next();
};
