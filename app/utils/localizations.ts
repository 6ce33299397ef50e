import { utils } from "vendora";
import { messagesFor } from "../localizations";

type Texts = ReturnType<typeof messagesFor>;

/** The text of a key of the app's own pages, in the current language. */
export const l: Texts = (key, ...args) => getL()(key, ...args);

/** The same texts in one language, by default the current one. */
export function getL(language?: string): Texts {
	return messagesFor(language || utils.getLanguage());
}
