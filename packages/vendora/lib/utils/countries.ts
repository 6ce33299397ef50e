import context from "ambientbox";

const KEY = "countryCode";

let current: string | undefined;

/** The current country as a lower-case code; nothing before the first choice. */
export function getCountryCode(): string | undefined {
	current ??= context.settings?.get<string>(KEY);
	return current;
}

export function setCountryCode(code: string): void {
	current = code;
	context.settings.set(KEY, code);
}
