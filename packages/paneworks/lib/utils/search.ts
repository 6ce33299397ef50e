const SEPARATORS = new Set(" ,;:<>_-!\"£$&/()=?^'[]{}");
const ENDINGS = new Set("aeious");
/** Words lose their last letter only between these lengths. */
const STEM_ABOVE = 5;
const STEM_BELOW = 24;

let lastNeedle: string | undefined;
let lastWords: string[] = [];

/**
 * The words of a text in lower case. With `stem` long words lose their last letter, so that a
 * singular finds its plural, and a plural its singular.
 */
export function splitWords(text: string, stem: boolean): string[] {
	const words = [""];
	const characters = [...text.toLowerCase()];
	characters.forEach((character, index) => {
		const isSeparator = SEPARATORS.has(character);
		const isLast = index === characters.length - 1;
		let word = words.pop() ?? "";
		if (!isSeparator) word += character;
		const isLong = word.length > STEM_ABOVE && word.length < STEM_BELOW;
		const ends = isSeparator || (isLast && ENDINGS.has(character));
		if (stem && isLong && ends) word = word.slice(0, -1);
		words.push(word);
		if (isSeparator && word) words.push("");
	});
	return words.filter(Boolean);
}

/** Whether a text contains every word of another. */
export function words(needle: string, haystack: string, stem = true): boolean {
	if (needle !== lastNeedle) {
		lastNeedle = needle;
		lastWords = splitWords(needle, stem);
	}
	const text = haystack.toLowerCase();
	return lastWords.every((word) => text.includes(word));
}
