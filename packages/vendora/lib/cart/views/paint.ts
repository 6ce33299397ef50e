/**
 * Gives the parts of promotions their colours. The colours come from the back end, so they are
 * set in a way that accepts nothing but a colour.
 */
export function paint(element: HTMLElement | undefined): void {
	const parts = element?.querySelectorAll<HTMLElement>("[data-color]") ?? [];
	for (const { dataset, style } of parts) style.color = dataset.color ?? "";
}
