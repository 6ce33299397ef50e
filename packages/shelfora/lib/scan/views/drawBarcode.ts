import ITF from "jsbarcode/src/barcodes/ITF/ITF";
import { html, type Markup } from "paneworks";
import { utils } from "vendora";

const kinds = new Map([["ITF", ITF]]);

/** The bars of a code, or nothing when this kind of barcode can't hold it. */
export function drawBarcode(code: string, kind: string): Markup | undefined {
	const Kind = kinds.get(kind);
	const barcode = Kind && new Kind(code, {});
	if (!barcode?.valid()) return undefined;
	const { data } = barcode.encode();
	return html`<svg viewBox="0 0 ${data.length} 1" preserveAspectRatio="none" fill="currentColor" aria-hidden="true"><path d="${utils.barcodePath(data)}"></path></svg>`;
}
