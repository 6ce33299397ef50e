import context from "ambientbox";

/** The boot page reads this record on its own, before the app's scripts run. */
const STARTED = "app:started";
const COUNTRY_AND_LANGUAGE_CHOSEN = "countrylanguage:initialized";

/** The customer has seen the onboarding to its end. */
export function appRunned(): void {
	context.settings.set(STARTED, true);
}

export function hasBeenStarted(): boolean {
	return context.settings.get<boolean>(STARTED) ?? false;
}

/** The customer has confirmed a country and a language. */
export function setCountryLanguageInitialized(): void {
	context.settings.set(COUNTRY_AND_LANGUAGE_CHOSEN, true);
}

export function getCountryLanguageInitialized(): boolean {
	return context.settings.get<boolean>(COUNTRY_AND_LANGUAGE_CHOSEN) ?? false;
}

/** Whether the app's makers have switched it to the test environment. */
export function isUatEnv(): boolean {
	const uat = localStorage.getItem("uat");
	return uat === "true" || uat === "b|true";
}
