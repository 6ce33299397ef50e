import CoreModel from "../core/records/CoreModel";

export interface ImageAttributes {
	/** The address of the picture. */
	url?: string;
	/** The colour's product in a swatch, else what tells the image apart from others. */
	code?: string;
	/** "product", "zoom", "thumbnail" … */
	format?: string;
	imageType?: string;
	/** From 0. */
	galleryIndex?: number;
}

/** One picture of a product, in one size. */
export default class Image extends CoreModel<ImageAttributes> {}
