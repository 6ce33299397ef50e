import { search } from "paneworks";
import type CoreModel from "./CoreModel";

/** The records that hold every word of the text. Few type "Forlì" with its accent. */
export function findByWords<T extends CoreModel>(
	records: T[],
	text: string,
): T[] {
	const wanted = withoutAccents(text);
	return records.filter((record) =>
		search.words(wanted, withoutAccents(record.toSearchString())),
	);
}

function withoutAccents(text: string): string {
	return text.normalize("NFD").replace(/\p{Mn}/gu, "");
}
