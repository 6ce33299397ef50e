/**
 * Gives the parts of promotions the colour that they name. It comes from the back end,
 * and this way it can be nothing but a colour.
 */
export function paint(element: HTMLElement | undefined): void {
	const parts = element?.querySelectorAll<HTMLElement>("[data-color]") ?? [];
	for (const { dataset, style } of parts) style.color = dataset.color ?? "";
}
