import { readTime } from "./readTime";

/** A day as numbers, in the order of the customer's language; nothing for none. */
export function writeDay(time: string | null | undefined): string {
	const day = readTime(time);
	return day.isValid() ? day.format("L") : "";
}
