/** A telephone number as it is dialled, without blanks, hyphens and underscores. */
export function sanitizeTel(number?: string | null): string {
	return number?.replace(/[\s_-]/g, "") ?? "";
}
