import { readTime } from "./readTime";

/** The shop sends a whole day as midnight in UTC. It is the same day in every time zone. */
const MIDNIGHT = /T00:00:00(\.0+)?(Z|\+00:?00)$/;

/** A day in numbers, as the customer's language orders them. Without a valid time it is empty. */
export function writeDay(time: string | null | undefined): string {
	const day = readTime(String(time ?? "").replace(MIDNIGHT, ""));
	return day.isValid() ? day.format("L") : "";
}
