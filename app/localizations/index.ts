import { createCatalogue } from "phrasebook";
import { utils } from "vendora";
import type { en } from "./en";

export const { load, messagesFor } = createCatalogue<typeof en>({
	en: async () => (await import("./en")).en,
	it: async () => (await import("./it")).it,
	es: async () => (await import("./es")).es,
});

type Texts = ReturnType<typeof messagesFor>;

/**
 * The text of a key in the current language. It is looked up in this folder alone, not in the
 * shop's texts.
 */
export const l: Texts = (key, ...args) => getL()(key, ...args);

/** The texts of one language, by default the current one. */
export function getL(language = ""): Texts {
	return messagesFor(language || utils.getLanguage());
}
