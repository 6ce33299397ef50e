import context from "ambientbox";
import { writeDatesIn } from "../helpers/dates";

declare module "ambientbox" {
	interface Context {
		/** The language of the texts that are shown in a store. */
		locale: string;
	}
}

const KEY = "language";

let current: string | undefined;

/**
 * The current language as a lower-case code. Before the customer has chosen one, it is the
 * language of the home country.
 */
export function getLanguage(): string {
	return (
		current ?? apply(context.settings.get<string>(KEY) ?? env.ITALIAN_LANGUAGE)
	);
}

/** Screens that are open keep the old language, so the caller restarts the app afterwards. */
export function setLanguage(language: string): void {
	apply(language);
	context.settings.set(KEY, language);
}

/** Hands the language to everything that depends on it. */
function apply(language: string): string {
	current = language;
	context.locale = language;
	document.documentElement.lang = language;
	writeDatesIn(language);
	return language;
}
