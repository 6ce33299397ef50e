/** Splits a text into words, without accents and capitals. */
export function wordsOf(text: string): string[] {
	return (
		text
			.normalize("NFD")
			.replace(/\p{Diacritic}/gu, "")
			.toLowerCase()
			.match(/[a-z0-9]+/g) ?? []
	);
}

/** Whether a word begins with the typed text, or is the same word in its singular, plural or gender. */
export function isSame(typed: string, word: string): boolean {
	return word.startsWith(typed) || stemOf(typed) === stemOf(word);
}

/** "nere" and "nero" become "ner", "dresses" becomes "dress". */
function stemOf(word: string): string {
	return word.replace(/[aeio]?(?<!s)s?$/, "");
}

/** The lengths from which a typed word may have one mistake, or two. */
const ONE_MISTAKE_LENGTH = 4;
const TWO_MISTAKES_LENGTH = 8;

/** Counts the mistakes in a typed beginning of a word. Undefined if there are too many. */
export function mistakesIn(typed: string, word: string): number | undefined {
	if (typed.length < ONE_MISTAKE_LENGTH) return undefined;
	const allowed = typed.length < TWO_MISTAKES_LENGTH ? 1 : 2;
	if (typed.length > word.length + allowed) return undefined;
	const mistakes = distanceToBeginning(typed, word);
	return mistakes <= allowed ? mistakes : undefined;
}

/** How many letters must be changed, added, removed or swapped until the word begins with the typed text. */
function distanceToBeginning(typed: string, word: string): number {
	let before: number[] = [];
	let row = Array.from({ length: word.length + 1 }, (_, column) => column);
	for (let line = 1; line <= typed.length; line++) {
		const next = [line];
		for (let column = 1; column <= word.length; column++) {
			const isSame = typed[line - 1] === word[column - 1];
			const isSwapped =
				typed[line - 1] === word[column - 2] &&
				typed[line - 2] === word[column - 1];
			next.push(
				Math.min(
					cell(row, column - 1) + (isSame ? 0 : 1),
					cell(row, column) + 1,
					cell(next, column - 1) + 1,
					isSwapped ? cell(before, column - 2) + 1 : Number.POSITIVE_INFINITY,
				),
			);
		}
		[before, row] = [row, next];
	}
	return Math.min(...row);
}

function cell(row: number[], column: number): number {
	return row[column] ?? Number.POSITIVE_INFINITY;
}
