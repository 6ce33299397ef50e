import { findTitles, read } from "../utils/focus";

/**
 * Makes the title of a dialog its name for screen readers, as soon as there is one. In a dialog
 * with several pages it is the title of the page in front. A name that the dialog has already
 * stays.
 */
export default function nameByTitle(dialog: HTMLElement): void {
	let frame = 0;
	let name: string | null = null;
	const observer = new MutationObserver(() => {
		cancelAnimationFrame(frame);
		// Waits for a frame, since the bar with the title can come after the pages.
		frame = requestAnimationFrame(() => {
			if (dialog.ariaLabel !== name) {
				observer.disconnect();
				return;
			}
			const title = findTitles(dialog).find(
				(title) =>
					!title.closest("[inert]") &&
					title.closest("[role=dialog]") === dialog,
			);
			if (!title) return;
			name = read(title);
			dialog.ariaLabel = name;
			// From now on only another page in front changes the name: covered pages are inert.
			observer.disconnect();
			observer.observe(dialog, { attributeFilter: ["inert"], subtree: true });
		});
	});
	observer.observe(dialog, {
		attributeFilter: ["inert"],
		characterData: true,
		childList: true,
		subtree: true,
	});
}
