/** The time in which the web view frees the memory of the old pictures. */
const REST_MS = 60_000;

/**
 * Empties the images of a destroyed view and keeps their elements for a while. A web view
 * frees the memory of a picture only when its element shows another one.
 */
export default function retireImages(
	images: HTMLImageElement[],
	empty: string,
): void {
	for (const image of images) image.src = empty;
	setTimeout(() => images.splice(0), REST_MS);
}
