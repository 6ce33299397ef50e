export const languages = ["en", "it", "es"] as const;

export type Language = (typeof languages)[number];

export type Texts = Record<Language, string>;

export function isLanguage(code: string | undefined): code is Language {
	return languages.some((language) => language === code);
}

/** Makes a text for every language. */
export function inEach(make: (language: Language) => string): Texts {
	return { en: make("en"), it: make("it"), es: make("es") };
}

/** The wanted language if the shop has it, or else English. */
export function toLanguage(code: string | undefined): Language {
	return isLanguage(code) ? code : "en";
}
