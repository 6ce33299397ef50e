/** How long the web view may take to let go of what an image showed. */
const REST_MS = 60_000;

const resting: HTMLImageElement[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * Empties images that no view needs any more. They are kept for a while: a web
 * view frees a picture's memory only when its element shows another one.
 */
export default function retireImages(
	images: HTMLImageElement[],
	empty: string,
): void {
	for (const image of images) image.src = empty;
	resting.push(...images);
	clearTimeout(timer);
	timer = setTimeout(() => resting.splice(0), REST_MS);
}
