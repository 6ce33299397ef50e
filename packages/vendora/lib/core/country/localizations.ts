import { messagesFor } from "../../../localizations";
import { getLanguage } from "./currentLanguage";

type Texts = ReturnType<typeof messagesFor>;
export type TextKey = Parameters<Texts>[0];

/** The text of a key in the current language. */
export const l: Texts = (key, ...args) =>
	messagesFor(getLanguage())(key, ...args);

/** The texts of one language. */
export function getL(language = getLanguage()): Texts {
	return messagesFor(language);
}
