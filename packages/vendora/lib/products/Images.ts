/*
 * Turns the raw picture records of a product into Image models and finds them by format, type and
 * place in the gallery. `parse` works on the records before they become models and gives a code to
 * those that lack one. The getters only choose the arguments; `_search` filters the current models
 * and gives a new array, empty when nothing fits.
 */
import { Collection } from "modelbase";
import { readRecords } from "../core/records/readRecords";
import Image, { type ImageAttributes } from "./Image";

interface ThumbnailOptions {
	format?: string;
	type?: string;
}

/**
 * The pictures of a product, each in several sizes. The methods give all pictures of a size, or
 * with an index only the one in that place of the gallery.
 */
export default class Images extends Collection<Image> {
	static readonly IMAGE_FORMAT_ZOOM = "zoom";
	static readonly IMAGE_FORMAT_NORMAL = "product";
	static readonly IMAGE_FORMAT_PRIMARY = "PRIMARY";
	static readonly IMAGE_FORMAT_THUMB = "thumbnail";
	static readonly IMAGE_FORMAT_THUMBCART = "cartIcon";
	static readonly IMAGE_FORMAT_THUMBCOLOR = "thumbcolor";
	static readonly IMAGE_TYPE_PRIMARY = "PRIMARY";
	static readonly IMAGE_TYPE_GALLERY = "GALLERY";

	override get model() {
		return Image;
	}

	override parse(images?: unknown): ImageAttributes[] {
		const records = readRecords<ImageAttributes>(images);
		return records.map(({ code, ...image }) => {
			const { format, imageType, galleryIndex } = image;
			// A code that is there stays, and without a type or a place none is made. Place 0 does
			// count, as the test is for undefined: a record with format "zoom", place 0 and type
			// "GALLERY" gets "zoom0GALLERY".
			if (code || !imageType || galleryIndex === undefined)
				return { code, ...image };
			return { code: `${format}${galleryIndex}${imageType}`, ...image };
		});
	}

	getCarousel(): Image[] {
		return this._search("searchCarousel");
	}

	getZoom(index?: number): Image[] {
		return this._search(
			Images.IMAGE_FORMAT_ZOOM,
			Images.IMAGE_TYPE_GALLERY,
			index,
		);
	}

	getProduct(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_NORMAL, index);
	}

	getPrimary(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_PRIMARY, index);
	}

	getSearch(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_THUMB, index);
	}

	getSearchPreview(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_THUMB, index);
	}

	getSearchCarousel(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_THUMB, index);
	}

	getProductCarousel(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_THUMB, index);
	}

	getThumbnail(options?: ThumbnailOptions): Image[];
	getThumbnail(index?: number | null, options?: ThumbnailOptions): Image[];
	getThumbnail(
		index?: number | null | ThumbnailOptions,
		options: ThumbnailOptions = {},
	): Image[] {
		// `typeof null` is "object", so without the second test a null index would make this
		// method call itself without end.
		if (typeof index === "object" && index !== null)
			return this.getThumbnail(null, index);
		const { format = Images.IMAGE_FORMAT_THUMB, type } = options;
		return this._search(format, type, index);
	}

	getCartIcon(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_THUMBCART, index);
	}

	/** The pictures of the cloth, one for each colour. */
	getColorIcon(index?: number): Image[] {
		return this._search(Images.IMAGE_FORMAT_THUMBCOLOR, index);
	}

	/** `type` can be left out. The second argument is then the index. */
	_search(
		format: string,
		type?: string | number | null,
		index?: number | null,
	): Image[] {
		// Getters such as `getProduct` pass the index second: ("product", 0) becomes ("product",
		// null, 0).
		if (typeof type === "number") return this._search(format, null, type);
		// A null or undefined type or index sets no limit. A picture without a place counts as
		// place 0, and a place given as text, such as "2", matches 2.
		return this.models.filter(
			({ attributes }) =>
				attributes.format === format &&
				(typeof type !== "string" || attributes.imageType === type) &&
				(typeof index !== "number" ||
					Number(attributes.galleryIndex ?? 0) === index),
		);
	}
}
