import context from "ambientbox";
import { messagesFor } from "../../localizations";

type Texts = ReturnType<typeof messagesFor>;

/** The text of a key in the language of the app. The shop's own texts are not asked. */
export const l: Texts = (key, ...args) => getL()(key, ...args);

/** The texts of one language. */
export function getL(language?: string): Texts {
	return messagesFor(language ?? (context.locale || env.ITALIAN_LANGUAGE));
}
