/** The one kind of barcode that the app draws. */
declare module "jsbarcode/src/barcodes/EAN_UPC/EAN13" {
	export default class EAN13 {
		constructor(number: string, options: { flat: true });
		valid(): boolean;
		/** One digit for each unit of width: 1 for a bar, 0 for a gap. */
		encode(): { data: string };
	}
}
