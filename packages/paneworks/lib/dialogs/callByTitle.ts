import { findTitle, read } from "../utils/focus";

/** Calls a dialog by its title as soon as it has one, unless it was given another name. */
export default function callByTitle(dialog: HTMLElement): void {
	const observer = new MutationObserver(() => {
		const title = findTitle(dialog);
		if (!dialog.ariaLabel && !title) return;
		observer.disconnect();
		if (title) dialog.ariaLabel ||= read(title);
	});
	observer.observe(dialog, {
		attributeFilter: ["inert"],
		characterData: true,
		childList: true,
		subtree: true,
	});
}
