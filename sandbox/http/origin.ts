/** Stands in the sandbox's data for its own address, as the client reached it. */
export const ORIGIN = "${origin}";

export function placeOrigin(text: string, host = ""): string {
	return text.replaceAll(ORIGIN, `http://${host}`);
}
