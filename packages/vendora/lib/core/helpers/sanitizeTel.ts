/** A telephone number as it is dialled, without what only parts it for the eye. */
export function sanitizeTel(number?: string | null): string {
	return number?.replace(/[\s_-]/g, "") ?? "";
}
