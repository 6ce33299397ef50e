/** A view that loads its picture out of sight. */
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
 * Looks after all pictures of the app from now on. One that fails carries "failed", which
 * hides the browser's broken sign, until it has loaded.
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

/** Pictures can fail while the browser is online, too. The longer they do, the longer is the wait. */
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
