/*
 * Shows lookup fields and lookup pages in several settings. The values are built once, when the
 * module loads, some of them selected beforehand; `show` then adds four fields and, after them,
 * two pages. Two of the fields and both pages share the collection of colours, so they work on the
 * same models.
 */
import { ViewStack } from "layerdeck";
import { Collection, Model } from "modelbase";
import LookupField, { type LookupFieldOptions } from "../lib/forms/LookupField";
import LookupPage, { type LookupPageOptions } from "../lib/forms/LookupPage";
import { html } from "../lib/utils/html";
import "./lookup.css";

export const title = "Lookups";

class Value extends Model {
	override toString = () => this.get("label");
}

const colours = pick(
	"Black, Burgundy, Camel, Cream, Ecru, Emerald green, Grey, Light blue, Personalizzazione, Navy blue, Off-white with black polka dots, Pink, Red, Sage, Sand, Silver, Taupe, White, Yellow",
	["Camel", "Grey", "Navy blue"],
);
const categories = pick("Coats, Blazers, Dresses, Knitwear", ["Coats"]);
const materials = pick("Cashmere, Cotton, Linen, Silk, Wool", []);

const left = html`<i class="icon-angle-left" role="img" aria-label="Back"></i>`;

export function show(stage: HTMLElement): void {
	const fields: Partial<LookupFieldOptions>[] = [
		{ label: "Category", collection: categories, multiselect: false },
		{ label: "Colour", collection: colours, lookupPageItemsPerRow: 2 },
		{ label: "Material", collection: materials, autoClose: true },
		{ label: "Personalizzazione e colore", collection: colours },
	];
	for (const options of fields) {
		const field = new LookupField({
			field: String(options.label),
			searchPlaceholder: "Search...",
			lookupNavigationBarLeft: left,
			...options,
		});
		field.el.style.margin = "0";
		stage.append(field.render().el);
	}
	const common = { title: "Colour", collection: colours, multiselect: true };
	showPage(stage, common);
	showPage(stage, { ...common, itemsPerRow: 2, enabledFilter: false });
}

function showPage(stage: HTMLElement, options: LookupPageOptions): void {
	const place = document.createElement("div");
	place.className = "showcase-lookup";
	stage.append(place);
	// Each page gets a stack of its own in its own box, so that both can be open at once.
	const viewstack = new ViewStack({ el: place });
	const page = new LookupPage({
		...options,
		viewstack,
		animated: false,
		navigationBarLeft: left,
	});
	viewstack.pushView(page);
}

/**
 * Labels are split at a comma with a space, so no label may contain that pair. A name in `picked`
 * must match a label exactly: "Coats" selects the first of the four categories.
 */
function pick(labels: string, picked: string[]): Collection {
	return new Collection(
		labels.split(", ").map((label) => {
			const selected = picked.includes(label);
			return new Value({ label, selected });
		}),
	);
}
