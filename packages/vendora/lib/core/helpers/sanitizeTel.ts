import { readText } from "../records/readText";

/** A telephone number as it is dialled, without blanks and punctuation: "+390955550187". */
export function sanitizeTel(number?: string | number | null): string {
	return readText(number).replace(/[\s_./()-]/g, "");
}
