export { formatMessageNumber } from "./formatMessageNumber";
export { type Count, english, italian, spanish, ungrouped } from "./languages";

/** The result of a message: a text, or an object that holds markup. */
type Content = string | object;

/** A fixed content, or a function that builds one from its arguments. */
type Message = Content | ((args: never) => Content);

type ContentOf<M> = M extends (args: never) => infer Given
	? Given
	: M extends string
		? string
		: M;

/**
 * The messages of another language. They have the same keys as those of the first, markup
 * where the first has markup, and no other arguments.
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

/** Gives the text or markup of a key. The arguments are put into a text without escaping. */
export type MessageGetter<Messages> = <Key extends keyof Messages & string>(
	key: Key,
	...args: ArgumentsOf<Messages[Key]>
) => ContentOf<Messages[Key]>;

export interface Catalogue<Messages> {
	/** Loads a language. Before that, all its texts are markers. */
	load(language: string): Promise<void>;
	/** Never throws. A missing language or key gives a marker in place of the text. */
	messagesFor(language: string): MessageGetter<Messages>;
}

/** The messages of all languages, of which the app loads only the current one. */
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
