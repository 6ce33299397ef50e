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

/** The current language as a lower-case code: the home country's before any choice. */
export function getLanguage(): string {
	return (
		current ?? speak(context.settings.get<string>(KEY) ?? env.ITALIAN_LANGUAGE)
	);
}

/** What is on the screen keeps the old language: a running app starts anew after it. */
export function setLanguage(language: string): void {
	speak(language);
	context.settings.set(KEY, language);
}

/** Everything that depends on the language follows it from here. */
function speak(language: string): string {
	current = language;
	context.locale = language;
	document.documentElement.lang = language;
	writeDatesIn(language);
	return language;
}
