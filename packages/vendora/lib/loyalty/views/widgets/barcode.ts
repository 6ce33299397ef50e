import EAN13 from "jsbarcode/src/barcodes/EAN_UPC/EAN13";
import { html, type Markup } from "paneworks";
import { barcodePath } from "../../../core/helpers/barcodePath";

/** The width of a barcode, in widths of its thinnest bar. */
const BARS = 95;
/** The width together with the white margins that a scanner needs. */
const BARS_AND_MARGINS = 113;

/** Draws the number as a barcode, or writes its digits when it is no valid EAN-13. */
export function barcode(number: string): Markup {
	const code = new EAN13(number, { flat: true });
	if (number.length !== 13 || !code.valid())
		return html`<span class="digits">${number}</span>`;
	return html`
<svg viewBox="0 0 ${BARS} 1" preserveAspectRatio="none" role="img" aria-label="${number}">
	<path d="${barcodePath(code.encode().data)}"></path>
</svg>`;
}

/**
 * Returns the start and the width of the barcode in its box, in CSS pixels. All bars begin and end
 * with a whole point of the screen, because blurred bars are hard to scan.
 */
export function fitBarcode(box: DOMRect): { start: number; width: number } {
	const toPoints = (pixels: number) => pixels * devicePixelRatio;
	const bar = Math.max(Math.floor(toPoints(box.width) / BARS_AND_MARGINS), 1);
	const width = (bar * BARS) / devicePixelRatio;
	const middle = box.left + (box.width - width) / 2;
	const start = Math.round(toPoints(middle)) / devicePixelRatio - box.left;
	return { start, width };
}
