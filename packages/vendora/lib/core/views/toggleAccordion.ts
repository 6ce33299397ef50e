/** Unfolds what belongs to a title, or folds it away, also for who can't see it. */
export function toggleAccordion(title: HTMLElement): void {
	const isOpen = title.parentElement?.classList.toggle("expand");
	title.ariaExpanded = String(isOpen);
}
