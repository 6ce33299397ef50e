import { findTitles, read } from "../utils/focus";

/**
 * Makes the title of a dialog its name for screen readers, as soon as there is one. A name
 * that it has already stays.
 */
export default function nameByTitle(dialog: HTMLElement): void {
	let frame = 0;
	const observer = new MutationObserver(() => {
		cancelAnimationFrame(frame);
		// Waits for a frame, since the bar with the title can come after the pages.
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
