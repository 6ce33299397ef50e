import { readTime } from "./readTime";

/** A day in numbers, as the customer's language orders them. Without a valid time it is empty. */
export function writeDay(time: string | null | undefined): string {
	const day = readTime(time);
	return day.isValid() ? day.format("L") : "";
}
