import { search } from "paneworks";
import type CoreModel from "./CoreModel";

/** The records that contain every word of the text. Accents don't matter: "forli" finds "Forlì". */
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
