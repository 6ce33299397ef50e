export { formatMessageNumber } from "./formatMessageNumber";
export { type Count, english, italian, spanish, ungrouped } from "./languages";

/** A fixed text, or a function that builds one from the record of its arguments. */
type Message = string | ((args: never) => string);

/**
 * The messages of a further language, measured by those of the first: the same
 * keys, and no arguments but those that the first language reads.
 */
export type Translation<Messages> = {
	[Key in keyof Messages]: Messages[Key] extends (args: infer Args) => string
		? string | ((args: Args) => string)
		: string;
};

type ArgumentsOf<Text> = [Text] extends [string]
	? [args?: object]
	: [Exclude<Text, string>] extends [(args: infer Args) => string]
		? [args: Args]
		: never;

/** Answers a key with its text; arguments are inserted as they are, markup included. */
export type MessageGetter<Messages> = <Key extends keyof Messages & string>(
	key: Key,
	...args: ArgumentsOf<Messages[Key]>
) => string;

export interface Catalogue<Messages> {
	/** Brings in one language. Until then its texts are markers. */
	load(language: string): Promise<void>;
	/** Never fails: a language or key that is missing shows as a marker in place of the text. */
	messagesFor(language: string): MessageGetter<Messages>;
}

/** A catalogue of which the app loads only the language that it speaks. */
export function createCatalogue<Messages extends Record<string, Message>>(
	languages: Record<string, () => Promise<Translation<Messages>>>,
): Catalogue<Messages> {
	const importers = new Map(Object.entries(languages));
	const loaded = new Map<string, Translation<Messages>>();

	return {
		async load(language) {
			const importMessages = importers.get(language);
			if (importMessages && !loaded.has(language))
				loaded.set(language, await importMessages());
		},

		messagesFor(language) {
			return (key, ...[args]) => {
				const messages = loaded.get(language);
				if (!messages) return `LANGUAGE_NOT_IN_LOCALIZATIONS: ${language}`;
				if (!Object.hasOwn(messages, key))
					return `KEY_NOT_IN_LOCALIZATIONS: ${key}`;
				const message = messages[key];
				return typeof message === "function" ? message(args) : message;
			};
		},
	};
}
