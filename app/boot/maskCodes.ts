import { utils } from "vendora";

const MASK = "xxxx";
/** The segment after each of these words is the code of something that belongs to a customer. */
const OWNERS = ["carts", "orders", "giftcards"];

/** Hides the codes of carts, orders and cards in an address. */
export function maskCodes(url: URL): void {
	utils.editPath(url, (segments) => {
		for (const word of OWNERS) maskAfter(segments, word, () => true);
		maskAfter(segments, "fidelity", (code) =>
			Number.isInteger(Number.parseInt(code, 10)),
		);
		return segments;
	});
}

function maskAfter(
	segments: string[],
	word: string,
	isCode: (segment: string) => boolean,
): void {
	const next = segments.indexOf(word) + 1;
	const code = segments[next];
	if (next > 0 && code && isCode(code)) segments[next] = MASK;
}
