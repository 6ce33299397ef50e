/*
 * A product that also gives its zoom pictures and thumbnails straight from its images.
 */
import HybrisProduct from "./HybrisProduct";
import type Image from "./Image";

export default class SimilarProduct extends HybrisProduct {
	getZoomImages(): Image[] {
		return this.images.getZoom();
	}

	getThumbnails(): Image[] {
		return this.images.getThumbnail();
	}
}
