/** Marks the sandbox's own address in its data. Each answer has the address that the client used. */
export const ORIGIN = "${origin}";

export function placeOrigin(text: string, host = ""): string {
	return text.replaceAll(ORIGIN, `http://${host}`);
}
