export const languages = ["en", "it", "es"] as const;

export type Language = (typeof languages)[number];

export type Texts = Record<Language, string>;

/** The same text in every language, made from what differs. */
export function inEach(make: (language: Language) => string): Texts {
	return { en: make("en"), it: make("it"), es: make("es") };
}
