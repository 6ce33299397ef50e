/** Opens or closes the section below a title, and tells screen readers so. */
export function toggleAccordion(title: HTMLElement): void {
	const isOpen = title.parentElement?.classList.toggle("expand");
	title.ariaExpanded = String(isOpen);
}
