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
	const words = new Set(wordsOf(text));
	const known: string[] = [];
	let left = items;
	for (const word of words) {
		const found = left.filter((item) =>
			Number.isFinite(distanceOf(word, item, true)),
		);
		if (found.length === 0) break;
		known.push(word);
		left = found;
	}
	if (words.size > 0 && known.length === 0) return [];
	const exact = closest(left, known, false);
	return exact.length > 0 ? exact : closest(left, known, true);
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
