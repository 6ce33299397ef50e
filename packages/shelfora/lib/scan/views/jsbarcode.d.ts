/** The kind of barcode on the labels of the garments. */
declare module "jsbarcode/src/barcodes/ITF/ITF" {
	export default class ITF {
		constructor(digits: string, options: object);
		valid(): boolean;
		/** One digit for each unit of width: 1 for a bar, 0 for a gap. */
		encode(): { data: string };
	}
}
