export const languages = ["en", "it", "es"] as const;

export type Language = (typeof languages)[number];

export type Texts = Record<Language, string>;

export function isLanguage(code: string | undefined): code is Language {
	return languages.some((language) => language === code);
}

/** The same text in every language, made from what differs. */
export function inEach(make: (language: Language) => string): Texts {
	return { en: make("en"), it: make("it"), es: make("es") };
}

/** The language that was asked for, if the shop speaks it. */
export function toLanguage(code: string | undefined): Language {
	return isLanguage(code) ? code : "en";
}
