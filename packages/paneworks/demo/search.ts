/*
 * Shows four search boxes: one with a placeholder, one with a text and the active look, one with
 * the barcode option, and one with a text and an empty cancel label.
 */
import SearchFilterView from "../lib/forms/SearchFilterView";

export const title = "Search";

export function show(stage: HTMLElement): void {
	const active = new SearchFilterView({ filter: "wool coat" });
	active.el.classList.add("ui-search-active");
	const boxes = [
		new SearchFilterView({ placeholder: "What are you looking for?" }),
		active,
		new SearchFilterView({
			barcode: true,
			placeholder: "Name or code of a product",
		}),
		new SearchFilterView({ filter: "Corso Vittorio", cancelText: "" }),
	];
	for (const box of boxes) {
		box.el.style.marginBottom = "var(--space-3)";
		stage.append(box.render().el);
	}
}
