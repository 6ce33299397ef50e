import type ProductPage from "../ProductPage";

/** A product without pictures has a hanger in their place. */
export function showPhotos({ model, carousel }: ProductPage): void {
	const photos = model.images.getProduct();
	carousel.show(photos.length > 0 ? photos : [model.getPlaceholderImage()]);
}
