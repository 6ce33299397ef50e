import ITF from "jsbarcode/src/barcodes/ITF/ITF";
import { html, type Markup } from "paneworks";

const kinds = new Map([["ITF", ITF]]);

/** The bars of a code, or nothing when that kind has none for it. */
export function drawBarcode(code: string, kind: string): Markup | undefined {
	const Kind = kinds.get(kind);
	const barcode = Kind && new Kind(code, {});
	if (!barcode?.valid()) return undefined;
	const { data } = barcode.encode();
	const bars = Array.from(
		data.matchAll(/1+/g),
		({ index, 0: bar }) => `M${index} 0h${bar.length}v1h-${bar.length}z`,
	).join("");
	return html`<svg viewBox="0 0 ${data.length} 1" preserveAspectRatio="none" fill="currentColor" aria-hidden="true"><path d="${bars}"></path></svg>`;
}
