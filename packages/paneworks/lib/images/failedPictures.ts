/** What loads its picture out of sight, and shows something else as long as it can't. */
interface PictureView {
	load(): unknown;
}

/** A line can be bad without the browser's being offline: they are asked for again, ever later. */
const FIRST_WAIT_MS = 5_000;
const LAST_WAIT_MS = 60_000;

const views = new Set<PictureView>();
let wait = FIRST_WAIT_MS;
let isWaiting = false;

export function noteFailure(view: PictureView): void {
	if (views.size === 0) wait = FIRST_WAIT_MS;
	views.add(view);
	if (isWaiting) return;
	isWaiting = true;
	setTimeout(() => {
		isWaiting = false;
		wait = Math.min(2 * wait, LAST_WAIT_MS);
		loadFailedPictures();
	}, wait);
}

export function forgetFailure(view: PictureView): void {
	views.delete(view);
}

/**
 * Looks after all pictures of the app from now on: one that fails carries "failed", which
 * hides the browser's broken sign, and loads when the line is back.
 */
export function watchPictures(): void {
	const mark = ({ type, target }: Event) => {
		if (target instanceof HTMLImageElement)
			target.classList.toggle("failed", type === "error");
	};
	document.addEventListener("error", mark, true);
	document.addEventListener("load", mark, true);
	addEventListener("online", loadFailedPictures);
}

function loadFailedPictures(): void {
	for (const view of [...views]) view.load();
	for (const picture of document.querySelectorAll("img.failed"))
		picture.setAttribute("src", picture.getAttribute("src") ?? "");
}
