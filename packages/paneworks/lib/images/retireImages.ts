/** How long the web view may take to let go of what an image showed. */
const REST_MS = 60_000;

/**
 * Empties images that no view needs any more, and keeps them for a while: a web view
 * frees a picture's memory only when its element shows another one.
 */
export default function retireImages(
	images: HTMLImageElement[],
	empty: string,
): void {
	for (const image of images) image.src = empty;
	setTimeout(() => images.splice(0), REST_MS);
}
