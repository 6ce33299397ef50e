import context from "ambientbox";

/** `index.html` reads this entry of the storage before the app's scripts run. */
const STARTED = "app:started";
const COUNTRY_AND_LANGUAGE_CHOSEN = "countrylanguage:initialized";

/** Notes that the customer has seen the onboarding to its end. */
export function appRunned(): void {
	context.settings.set(STARTED, true);
}

export function hasBeenStarted(): boolean {
	return context.settings.get<boolean>(STARTED) ?? false;
}

/** Notes that the customer has confirmed a country and a language. */
export function setCountryLanguageInitialized(): void {
	context.settings.set(COUNTRY_AND_LANGUAGE_CHOSEN, true);
}

export function getCountryLanguageInitialized(): boolean {
	return context.settings.get<boolean>(COUNTRY_AND_LANGUAGE_CHOSEN) ?? false;
}

/** Whether a developer has switched the app to the test environment. */
export function isUatEnv(): boolean {
	const uat = localStorage.getItem("uat");
	return uat === "true" || uat === "b|true";
}
