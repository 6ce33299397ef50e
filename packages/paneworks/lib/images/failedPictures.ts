/** A view that loads its picture in the background. */
interface PictureView {
	load(): unknown;
}

const FIRST_WAIT_MS = 5_000;
const LAST_WAIT_MS = 60_000;

const failedViews = new Set<PictureView>();
let waitMs = FIRST_WAIT_MS;
let timer: ReturnType<typeof setTimeout> | undefined;

export function noteFailure(view: PictureView): void {
	retryLater();
	failedViews.add(view);
}

export function forgetFailure(view: PictureView): void {
	failedViews.delete(view);
}

/**
 * Watches all pictures of the app from now on. A picture that failed has the class "failed",
 * which hides the browser's sign for broken pictures, until it has loaded.
 */
export function watchPictures(): void {
	const mark = ({ type, target }: Event) => {
		if (!(target instanceof HTMLImageElement)) return;
		if (type === "error") retryLater();
		target.classList.toggle("failed", type === "error");
	};
	document.addEventListener("error", mark, true);
	document.addEventListener("load", mark, true);
	addEventListener("online", retry);
}

/**
 * Loads the failed pictures again after a while, since they can also fail while the browser is
 * online. The wait grows as long as pictures fail.
 */
function retryLater(): void {
	if (timer !== undefined) return;
	const isFirst = failedViews.size === 0 && findFailedImages().length === 0;
	waitMs = isFirst ? FIRST_WAIT_MS : Math.min(2 * waitMs, LAST_WAIT_MS);
	timer = setTimeout(() => {
		timer = undefined;
		retry();
	}, waitMs);
}

function retry(): void {
	for (const view of [...failedViews]) view.load();
	for (const image of findFailedImages())
		image.setAttribute("src", image.getAttribute("src") ?? "");
}

function findFailedImages(): NodeListOf<HTMLImageElement> {
	return document.querySelectorAll("img.failed");
}
