import { readText } from "../records/readText";

/** A telephone number as it is dialled, without blanks, hyphens and underscores. */
export function sanitizeTel(number?: string | number | null): string {
	return readText(number).replace(/[\s_-]/g, "");
}
