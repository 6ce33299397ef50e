import { isSame, mistakesIn, wordsOf } from "./words";

/** Something that is found by words; those that say most about it come first. */
export interface Findable {
	words: string[][];
}

/** Forgives mistyped words, then forgets the last ones, until something is found. */
export function find<Item extends Findable>(
	items: Item[],
	text: string,
): Item[] {
	const words = wordsOf(text);
	for (let count = words.length; count > 0; count--)
		for (const mayBeMistyped of [false, true]) {
			const found = closest(items, words.slice(0, count), mayBeMistyped);
			if (found.length > 0) return found;
		}
	return words.length > 0 ? [] : [...items];
}

function closest<Item extends Findable>(
	items: Item[],
	words: string[],
	mayBeMistyped: boolean,
): Item[] {
	return items
		.map((item) => ({
			item,
			distance: words
				.map((word) => distanceOf(word, item, mayBeMistyped))
				.reduce((sum, distance) => sum + distance, 0),
		}))
		.filter(({ distance }) => distance < Number.POSITIVE_INFINITY)
		.sort((a, b) => a.distance - b.distance)
		.map(({ item }) => item);
}

/** Words further down are further away, and mistyped ones still more. */
function distanceOf(
	word: string,
	{ words }: Findable,
	mayBeMistyped: boolean,
): number {
	const distances = words.flatMap((line, depth) =>
		line.map((other) => {
			if (isSame(word, other)) return depth;
			const mistakes = mayBeMistyped ? mistakesIn(word, other) : undefined;
			return mistakes === undefined
				? Number.POSITIVE_INFINITY
				: depth + mistakes * words.length;
		}),
	);
	return Math.min(...distances);
}
