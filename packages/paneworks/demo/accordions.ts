/*
 * Shows one open and one closed accordion, each of which folds by itself when its title is
 * clicked.
 */
import { html, setContent } from "../lib/utils/html";

export const title = "Accordions";

export function show(stage: HTMLElement): void {
	setContent(
		stage,
		html`
		<div class="accordion expand">
			<button class="accordion-title" aria-expanded="true">Composition</button>
			<p>80% virgin wool, 20% cashmere. Dry clean only.</p>
		</div>
		<div class="accordion">
			<button class="accordion-title" aria-expanded="false">Informazioni sulla vestibilità e sulle taglie disponibili in negozio</button>
			<p>The model is 178 cm tall and wears size 42.</p>
		</div>`,
	);
	for (const title of stage.querySelectorAll(".accordion-title")) {
		title.addEventListener("click", () => {
			// `toggle` returns whether the class is there afterwards: the first accordion starts
			// with `expand`, so a click gives false and `aria-expanded` becomes "false".
			const isOpen = title.parentElement?.classList.toggle("expand");
			title.ariaExpanded = String(isOpen);
		});
	}
}
