export { formatMessageNumber } from "./formatMessageNumber";
export { type Count, english, italian, spanish, ungrouped } from "./languages";

/** What a message gives: a text, or an object that holds markup. */
type Content = string | object;

/** A fixed content, or a function that builds one from the record of its arguments. */
type Message = Content | ((args: never) => Content);

type ContentOf<M> = M extends (args: never) => infer Given
	? Given
	: M extends string
		? string
		: M;

/**
 * The messages of a further language, measured by those of the first: the same
 * keys, markup where the first language has markup, and no arguments but those that
 * it reads.
 */
export type Translation<Messages> = {
	[Key in keyof Messages]: Messages[Key] extends (
		args: infer Args,
	) => infer Given
		? Given | ((args: Args) => Given)
		: ContentOf<Messages[Key]>;
};

type FunctionIn<M> = Extract<M, (args: never) => Content>;

type ArgumentsOf<M> = [FunctionIn<M>] extends [never]
	? [args?: object]
	: [FunctionIn<M>] extends [(args: infer Args) => Content]
		? [args: Args]
		: never;

/** Answers a key with its text or markup. A text takes its arguments as they are. */
export type MessageGetter<Messages> = <Key extends keyof Messages & string>(
	key: Key,
	...args: ArgumentsOf<Messages[Key]>
) => ContentOf<Messages[Key]>;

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
			const getMessage = (key: string, args?: object): unknown => {
				const messages = loaded.get(language);
				if (!messages) return `LANGUAGE_NOT_IN_LOCALIZATIONS: ${language}`;
				if (!Object.hasOwn(messages, key))
					return `KEY_NOT_IN_LOCALIZATIONS: ${key}`;
				const message = messages[key];
				return typeof message === "function" ? message(args) : message;
			};
			return getMessage as MessageGetter<Messages>;
		},
	};
}
