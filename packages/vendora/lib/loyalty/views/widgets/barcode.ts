import EAN13 from "jsbarcode/src/barcodes/EAN_UPC/EAN13";
import { html, type Markup } from "paneworks";
import { drawBars } from "../../../core/helpers/drawBars";

/** How wide a barcode is, in widths of its thinnest bar. */
const BARS = 95;
/** With the white at its sides, without which no scanner finds it. */
const BARS_AND_MARGINS = 113;

/** The number as a till reads it, or its digits when it isn't one that a till can read. */
export function barcode(number: string): Markup {
	const code = new EAN13(number, { flat: true });
	if (number.length !== 13 || !code.valid())
		return html`<span class="digits">${number}</span>`;
	return html`
<svg viewBox="0 0 ${BARS} 1" preserveAspectRatio="none" role="img" aria-label="${number}">
	<path d="${drawBars(code.encode().data)}"></path>
</svg>`;
}

/**
 * Where in a box a barcode begins and how wide it is, in pixels, so that all its bars end
 * where a point of the screen does: blurred ones are hard to read.
 */
export function fitBarcode(box: DOMRect): { start: number; width: number } {
	const toPoints = (pixels: number) => pixels * devicePixelRatio;
	const bar = Math.max(Math.floor(toPoints(box.width) / BARS_AND_MARGINS), 1);
	const width = (bar * BARS) / devicePixelRatio;
	const middle = box.left + (box.width - width) / 2;
	const start = Math.round(toPoints(middle)) / devicePixelRatio - box.left;
	return { start, width };
}
