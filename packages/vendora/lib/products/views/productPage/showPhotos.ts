import type ProductPage from "../ProductPage";

/** A product without pictures shows a hanger. */
export function showPhotos({ model, carousel }: ProductPage): void {
	const photos = model.images.getProduct();
	const title = model.translate("summary") ?? model.get("name") ?? "";
	const shown = photos.length > 0 ? photos : [model.getPlaceholderImage()];
	carousel.show(shown, title);
}
