/*
 * Shows every icon of the icon list with its name, so a new entry appears here by itself.
 */
import { icons } from "../../../tools/icons/icons.mjs";
import { html, setContent } from "../lib/utils/html";

export const title = "Icons";

export function show(stage: HTMLElement): void {
	setContent(
		stage,
		html`
		<div class="showcase-icons">
			${Object.keys(icons).map((name) => html`<span><i class="icon-${name}"></i>${name}</span>`)}
		</div>`,
	);
}
