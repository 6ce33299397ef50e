import CoreModel from "../core/records/CoreModel";

export interface ImageAttributes {
	/** The address of the picture. */
	url?: string;
	/**
	 * For the picture of a colour, the code of the product in that colour. For other pictures, an
	 * id that is unique among the images of the product.
	 */
	code?: string;
	/** "product", "zoom", "thumbnail" … */
	format?: string;
	imageType?: string;
	/** The place of the picture in the gallery, from 0. */
	galleryIndex?: number;
}

/** One picture of a product, in one size. */
export default class Image extends CoreModel<ImageAttributes> {}
