import context from "ambientbox";
import { messagesFor } from "../../localizations";

type Texts = ReturnType<typeof messagesFor>;

/** The text of a key of this package, in the language of the app. */
export const l: Texts = (key, ...args) => getL()(key, ...args);

/** The texts of one language. */
export function getL(language?: string): Texts {
	return messagesFor(language ?? (context.locale || env.ITALIAN_LANGUAGE));
}
