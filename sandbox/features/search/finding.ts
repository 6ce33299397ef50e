import { isSame, mistakesIn, wordsOf } from "./words";

/** Something that words can find. The groups of words are sorted by importance. */
export interface Findable {
	words: string[][];
}

/**
 * Finds the items that have all typed words, the best ones first. If there are none, ignores
 * the last words until something is found. Mistyped words count when no item has the exact ones.
 */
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

/** Measures how badly an item matches: less important groups count more, and typing errors most. */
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
