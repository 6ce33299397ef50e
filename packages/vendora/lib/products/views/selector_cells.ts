import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import type ColorVariant from "../ColorVariant";
import type SizeVariant from "../SizeVariant";

const isCurrent = html`aria-current="true"`;

/** Buttons with the cloth of each colour, or with its name when there is no picture. Their value is the code of the colour. */
export const colorCells = (colors: ColorVariant[], selected?: string) =>
	colors.map((color) => {
		const { id } = color;
		const url = color.getImageUrl();
		const classes = toClasses({ "has-thumb": url, selected: id === selected });
		return html`
<button type="button" class="color-cell js-color-selector ${classes}" value="${id}" data-color-name="${`${color}`}" ${id === selected && isCurrent}>
	${url && html`<img src="${url}" alt="${`${color}`}">`}
</button>`;
	});

/** Buttons with the label of each size. Their value is the code of the size. */
export const sizeCells = (
	sizes: SizeVariant[],
	selected: string | undefined,
	isMissing: (sku: string | number) => boolean,
) =>
	sizes.map((size) => {
		const { id } = size;
		const disabled = isMissing(id);
		const label = size.getLocalSize();
		const classes = toClasses({ selected: id === selected, disabled });
		const note = disabled && `, ${l("PRODUCTS->STOCK_NOTIFICATION_TITLE")}`;
		return html`
<button type="button" class="size-cell js-size-selector ${classes}" value="${id}" aria-label="${[label, note]}" ${id === selected && isCurrent}>${label}</button>`;
	});

function toClasses(states: Record<string, unknown>): string {
	return Object.keys(states)
		.filter((name) => states[name])
		.join(" ");
}
