import { findTitles, read } from "../utils/focus";

/** Calls a dialog by its title as soon as it has one, unless it was given another name. */
export default function callByTitle(dialog: HTMLElement): void {
	let frame = 0;
	const observer = new MutationObserver(() => {
		cancelAnimationFrame(frame);
		// The bar above the pages can come after what they show.
		frame = requestAnimationFrame(() => {
			const [title] = findTitles(dialog);
			if (!dialog.ariaLabel && !title) return;
			observer.disconnect();
			if (title) dialog.ariaLabel ||= read(title);
		});
	});
	const watched = { characterData: true, childList: true, subtree: true };
	observer.observe(dialog, watched);
}
